/** The six sample stars. The key starts the name of every media file that shows or plays the star. */
export const stars = [
  {
    key: 'lanlan',
    name: '澜澜',
    character: '长发像海浪，别着一枚星星发夹，总穿水手领',
    colour: '#CE85F2',
    sky: '丁香紫',
  },
  {
    key: 'youqing',
    name: '柚晴',
    character: '两个丸子头，一副耳机，一件软软的卫衣',
    colour: '#FFC08A',
    sky: '西柚橘',
  },
  {
    key: 'motang',
    name: '墨棠',
    character: '高马尾，一朵山茶，一身红色立领',
    colour: '#F796AC',
    sky: '蔷薇红',
  },
  {
    key: 'yanzhou',
    name: '砚舟',
    character: '深色偏分，圆框眼镜，一件长大衣',
    colour: '#7FB0F5',
    sky: '晴空蓝',
  },
  {
    key: 'shuoye',
    name: '朔野',
    character: '银色狼尾，背着吉他，一件深色夹克',
    colour: '#FF7A80',
    sky: '落日橙',
  },
  {
    key: 'maiyu',
    name: '麦屿',
    character: '一头云朵卷发，肩上停着海鸥，爱穿条纹衫',
    colour: '#8CE2EA',
    sky: '海水绿',
  },
] as const

export type StarKey = (typeof stars)[number]['key']
