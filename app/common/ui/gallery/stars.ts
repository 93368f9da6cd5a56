/** The sample stars. Their pictures are `mediaUrl('lanlan-avatar')` and so on. */
export const stars = [
  { key: 'lanlan', name: '澜澜', title: '该起床啦，船要开了', note: '清晨限定' },
  { key: 'youqing', name: '柚晴', title: '再睡五分钟好不好', note: '赖床版' },
  { key: 'motang', name: '墨棠', title: '山茶开了，出来看看', note: '花期' },
  { key: 'yanzhou', name: '砚舟', title: '书看到第几页了', note: '午后' },
  { key: 'shuoye', name: '朔野', title: '这首歌只弹给你听', note: '落日现场' },
  { key: 'maiyu', name: '麦屿', title: '海鸥都醒了，你呢', note: '海边录音' },
]
