import { AlarmClock } from '#business/bean/alarm_clock/AlarmClock.ts'
import { UserModel } from '#business/model/UserModel.ts'
import type { GallerySection } from '#common/ui/gallery/GallerySection.ts'
import { mediaUrl } from '#common/ui/gallery/mediaUrl.ts'
import { KToast } from '#common/ui/toast/KToast.ts'
import { Provide, provideValue } from '#platform'
import { AudioPlayer } from '#system/utils/AudioPlayer.ts'
import { AlarmItemView, AlarmItemViewHomePage } from './row/AlarmRow.tsx'
import { TimePickerWidget } from './settings/date_picker/TimePickerWidget.tsx'
import { WeekGroup } from './settings/WeekGroup.tsx'

const alarms = [
  { unlock_type: 'free', main_title: '灯塔还亮着，我等你起床', sub_title: '灯塔值班版', tag: 'new,hot,清晨' },
  { unlock_type: 'energy', main_title: '今天的海是紫色的，快来看', sub_title: '海浪轻唤版', pay_money: 20 },
  { unlock_type: 'coin', main_title: '下雨了，多睡三分钟', sub_title: '雨声版', pay_money: 2.5, tag: 'hot' },
  { unlock_type: 'ad', main_title: '今天也要好好吃早饭', sub_title: '叮嘱版' },
].map((alarm, id) => AlarmClock.fromJson({ ...alarm, id, cover_img: mediaUrl('lanlan-avatar') }))

const taps = { onTryPlaying: () => KToast.show('试听'), onTrySetting: () => KToast.show('设置') }
const models = [provideValue(UserModel, new UserModel()), provideValue(AudioPlayer, new AudioPlayer())]
const days = new Set([1, 2, 3, 4, 5])

export const gallery: GallerySection[] = [
  {
    title: '闹铃',
    content: (
      <Provide models={models}>
        <div style={{ display: 'grid', gap: 20, padding: 20, background: '#fff' }}>
          {alarms.map((alarm) => (
            <AlarmItemView key={alarm.id} alarm={alarm} {...taps} />
          ))}
          <AlarmItemViewHomePage alarm={alarms[2]} {...taps} />
        </div>
      </Provide>
    ),
  },
  {
    title: '时间与星期',
    content: (
      <div style={{ padding: '0 16px 20px', background: '#fff' }}>
        <TimePickerWidget
          min={{ hour: 8, minute: 30, second: 15 }}
          max={{ hour: 18, minute: 45, second: 50 }}
          minuteDivider={5}
        />
        <WeekGroup days={days} />
      </div>
    ),
  },
]
