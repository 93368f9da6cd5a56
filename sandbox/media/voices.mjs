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
      ['再赖一会儿，我不告诉别人。', 'zai4 lai4 yi2 hui4 er5, wo3 bu2 gao4 su5 bie2 ren2.'],
      ['今天也要好好吃早饭。', 'jin1 tian1 ye3 yao4 hao3 hao3 chi1 zao3 fan4.'],
      ['星星下班了，换你上班。', 'xing1 xing5 xia4 ban1 le5, huan4 ni3 shang4 ban1.'],
      ['下雨了，多睡三分钟。', 'xia4 yu3 le5, duo1 shui4 san1 fen1 zhong1.'],
      ['考试加油，我在岸上等你。', 'kao3 shi4 jia1 you2, wo3 zai4 an4 shang5 deng3 ni3.'],
      ['晚安港湾，该睡啦。', 'wan3 an1 gang3 wan1, gai1 shui4 la5.'],
      ['喝口水吧，小水手。', 'he1 kou3 shui3 ba5, xiao3 shui2 shou3.'],
      ['生日快乐，第一声给你。', 'sheng1 ri4 kuai4 le4, di4 yi1 sheng1 gei2 ni3.'],
      ['天黑了，记得收衣服呀。', 'tian1 hei1 le5, ji4 de5 shou1 yi1 fu5 ya5.'],
      ['新的一年，从这一声开始。', 'xin1 de5 yi4 nian2, cong2 zhe4 yi4 sheng1 kai1 shi3.'],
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
      ['起床有布丁！骗你的。', 'qi3 chuang2 you3 bu4 ding1! pian4 ni3 de5.'],
      ['快快快，公交车来了。', 'kuai4 kuai4 kuai4, gong1 jiao1 che1 lai2 le5.'],
      ['今日份好心情已送达。', 'jin1 ri4 fen4 hao3 xin1 qing2 yi3 song4 da2.'],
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
      ['茶凉之前，起来。', 'cha2 liang2 zhi1 qian2, qi3 lai2.'],
      ['醒了就别看我，看路。', 'xing3 le5 jiu4 bie2 kan4 wo3, kan4 lu4.'],
      ['我只叫一遍。', 'wo3 zhi3 jiao4 yi2 bian4.'],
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
      ['云量三成，适合出门。', 'yun2 liang4 san1 cheng2, shi4 he2 chu1 men2.'],
      ['再不起，早餐要变午餐。', 'zai4 bu4 qi3, zao3 can1 yao4 bian4 wu3 can1.'],
      ['书先合上，明天再读。', 'shu1 xian1 he2 shang5, ming2 tian1 zai4 du2.'],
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
      ['先吃饭，再拯救世界。', 'xian1 chi1 fan4, zai4 zheng3 jiu4 shi4 jie4.'],
      ['别按掉，我在唱。', 'bie2 an4 diao4, wo3 zai4 chang4.'],
      ['夜班结束，换你上场。', 'ye4 ban1 jie2 shu4, huan4 ni3 shang4 chang3.'],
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
      ['团子在啄你的被子。', 'tuan2 zi5 zai4 zhuo2 ni3 de5 bei4 zi5.'],
      ['面煮好了，快起来。', 'mian4 zhu3 hao3 le5, kuai4 qi3 lai2.'],
      ['大副，今天风很好。', 'da4 fu4, jin1 tian1 feng1 hen2 hao3.'],
    ],
  },
}
