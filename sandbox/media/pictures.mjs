import { scene, stars, times } from '../../tools/look/portraits.mjs'

// One row for each picture that every star has: its kind, the scene, the width in pixels, and where it differs from
// the star's own sky and landmark. Films begin as `cover` and `call` pictures.
const table = {
  avatar: { kind: 'avatar', width: 240 },
  portrait: { kind: 'portrait', width: 600 },
  video: { kind: 'cover', width: 768 },
  song: { kind: 'cover', width: 768 },
  pier: { kind: 'cover', width: 768 },
  call: { kind: 'call', width: 720, change: (star) => times[callTime[star.id]](star) },
  wallpaper: { kind: 'wallpaper', width: 780 },
  'wallpaper-moon': { kind: 'wallpaper', width: 780, scene: 'moon' },
  'wallpaper-dawn': {
    kind: 'wallpaper',
    width: 780,
    scene: 'wallpaper',
    change: (star) => ({ ...times.dawn(star), shore: dawnShore[star.id] }),
  },
  view: { kind: 'view', width: 780 },
  'view-clouds': { kind: 'view', width: 780, scene: 'sky' },
  banner: { kind: 'banner', width: 750 },
  'banner-evening': { kind: 'banner', width: 750, scene: 'evening' },
}
const callTime = {
  lanlan: 'night',
  youqing: 'gold',
  motang: 'night',
  yanzhou: 'night',
  shuoye: 'gold',
  maiyu: 'noon',
}
const dawnShore = {
  lanlan: 'balloons',
  youqing: 'lighthouse',
  motang: 'bridge',
  yanzhou: 'wheel',
  shuoye: 'lighthouse',
  maiyu: 'wheel',
}

const titles = {
  lanlan: {
    video: '港湾晚风 现场版',
    song: '浪花唱给你听',
    pier: '码头上的夏天',
    call: '灯塔亮了，快接电话',
    wallpaper: '灯塔下的晚风',
    'wallpaper-moon': '月亮上的星星发夹',
    'wallpaper-dawn': '第一班热气球',
    view: '丁香色的港口',
    'view-clouds': '星星落在云上',
  },
  youqing: {
    video: '柚子汽水 现场版',
    song: '耳机分你一半',
    pier: '摩天轮转三圈',
    call: '柚晴来电，先笑一个',
    wallpaper: '摩天轮下等你',
    'wallpaper-moon': '月光电台',
    'wallpaper-dawn': '早安，西柚色',
    view: '橘子味的海',
    'view-clouds': '云端歌谱',
  },
  motang: {
    video: '山茶 现场版',
    song: '花瓣落进歌里',
    pier: '放灯的夜晚',
    call: '接起来，灯已经放了',
    wallpaper: '万盏灯火',
    'wallpaper-moon': '月下山茶',
    'wallpaper-dawn': '桥边清晨',
    view: '灯河',
    'view-clouds': '花瓣与船',
  },
  yanzhou: {
    video: '慢慢读你 现场版',
    song: '把星座连成一行',
    pier: '大桥的另一头',
    call: '砚舟来电，不急慢慢接',
    wallpaper: '大桥与晚星',
    'wallpaper-moon': '初雪月夜',
    'wallpaper-dawn': '清晨的摩天轮',
    view: '深蓝港口',
    'view-clouds': '雪落云海',
  },
  shuoye: {
    video: '落日现场',
    song: '阳光扫弦',
    pier: '城市天台的风',
    call: '朔野来电，音量开大',
    wallpaper: '日落城市',
    'wallpaper-moon': '金色月亮',
    'wallpaper-dawn': '灯塔还没睡',
    view: '城市亮灯时',
    'view-clouds': '火花与帆',
  },
  maiyu: {
    video: '海鸥合唱团 现场版',
    song: '云朵卷卷',
    pier: '热气球起飞',
    call: '海鸥捎来的电话',
    wallpaper: '热气球之约',
    'wallpaper-moon': '羽毛月光',
    'wallpaper-dawn': '海边的早晨',
    view: '海水绿的午后',
    'view-clouds': '云上航线',
  },
}

/** Every picture of every star: file name, kind, SVG, width in pixels. */
export const portraits = stars.flatMap((star) =>
  Object.entries(table).map(([name, { kind, width, scene: drawn = name, change = (same) => same }]) => ({
    name: `${star.id}-${name}`,
    kind,
    star: star.id,
    title: titles[star.id][name] ?? null,
    width,
    svg: scene(change(star), drawn),
  })),
)
