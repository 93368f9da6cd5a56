/**
 * What the stars say in their alarms. The speech program reads Chinese characters wrong, so it gets the pinyin.
 * `voice` is its variant, pitch (0 to 99) and words a minute.
 */
export const sentences = {
  lanlan: {
    voice: ['f2', 62, 138],
    lines: [
      ['灯塔还亮着，我等你起床。', 'deng1 ta3 hai2 liang4 zhe5, wo3 deng3 ni3 qi3 chuang2.'],
      [
        '早安，今天的海是紫色的，快来看。',
        'zao3 an1, jin1 tian1 de5 hai3 shi4 zi3 se4 de5, kuai4 lai2 kan4.',
      ],
    ],
  },
  youqing: {
    voice: ['f4', 74, 158],
    lines: [
      [
        '再睡五分钟好不好？好啦，起床吃柚子。',
        'zai4 shui4 wu3 fen1 zhong1 hao3 bu4 hao3? hao3 la5, qi3 chuang2 chi1 you4 zi5.',
      ],
      ['耳机戴好，我唱歌叫你起床。', 'er3 ji1 dai4 hao3, wo3 chang4 ge1 jiao4 ni3 qi3 chuang2.'],
    ],
  },
  motang: {
    voice: ['f3', 54, 132],
    lines: [
      ['花都开好了，就差你了，起床吧。', 'hua1 dou1 kai1 hao3 le5, jiu4 cha4 ni3 le5, qi3 chuang2 ba5.'],
      [
        '昨晚放的灯，替你许了愿，快醒来。',
        'zuo2 wan3 fang4 de5 deng1, ti4 ni3 xu3 le5 yuan4, kuai4 xing3 lai2.',
      ],
    ],
  },
  yanzhou: {
    voice: ['m3', 40, 134],
    lines: [
      ['该起床啦，船要开了。', 'gai1 qi3 chuang2 la5, chuan2 yao4 kai1 le5.'],
      [
        '早上好，书翻好了，茶也泡好了，就等你。',
        'zao3 shang5 hao3, shu1 fan1 hao3 le5, cha2 ye3 pao4 hao3 le5, jiu4 deng3 ni3.',
      ],
    ],
  },
  shuoye: {
    voice: ['m7', 36, 146],
    lines: [
      ['起来啦，太阳都替你调好音了。', 'qi3 lai2 la5, tai4 yang5 dou1 ti4 ni3 tiao2 hao3 yin1 le5.'],
      [
        '新的一天，我们大声一点，好不好？',
        'xin1 de5 yi4 tian1, wo3 men5 da4 sheng1 yi4 dian3, hao3 bu4 hao3?',
      ],
    ],
  },
  maiyu: {
    voice: ['m1', 56, 150],
    lines: [
      ['海鸥都醒了，你呢？', 'hai3 ou1 dou1 xing3 le5, ni3 ne5?'],
      [
        '云很软，被子也很软，可是该起床啦。',
        'yun2 hen3 ruan3, bei4 zi5 ye3 hen3 ruan3, ke3 shi4 gai1 qi3 chuang2 la5.',
      ],
    ],
  },
}
