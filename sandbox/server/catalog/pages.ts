interface Page {
  title: string
  picture: string
  text: string[]
  /** Offers its picture for the album, and shows what it knows of the phone: the app answers both. */
  hasKeepsake?: boolean
}

/** Pages on the web that banners and the launch page lead to. */
export const pages: Record<string, Page> = {
  lanterns: {
    title: '放灯节 · 写一盏灯',
    picture: 'motang-view',
    text: [
      '今晚八点，墨棠在港口放灯。',
      '在社区发一条动态，写下想说的话，她会挑三盏，亲手点亮。',
      '飞得慢一点也没关系，风会等它。',
    ],
    hasKeepsake: true,
  },
  reading: {
    title: '砚舟的读书角',
    picture: 'yanzhou-view',
    text: [
      '这个月读的是一个人给灯塔写信的故事。',
      '读到第二百一十三页时停一停，那里折了一个角。',
      '每周日晚上九点，他会念一段给你听。',
    ],
  },
}

/** Long texts on white, as agreements are. */
export const agreements: Record<string, { title: string; text: string[] }> = {
  agreement: {
    title: '澄悦星港用户协议',
    text: [
      '欢迎登船。这是沙箱里的示例协议，正式版本由运营方提供。',
      '一、账号。您可以以游客身份进入星港，也可以用QQ或微信登录；购买与兑换需要登录账号。',
      '二、澄悦能量与澄悦币。它们只能在星港内使用，不能提现，也不能转让。',
      '三、内容。明星闹铃、来电、壁纸与视频仅供您个人欣赏，请勿用于商业用途。',
      '四、言行。在社区里请像在甲板上一样待人：友善、真诚、留一点余地。',
      '五、离开。您可以随时退出登录或卸载应用；我们会照隐私协议处理您的信息。',
    ],
  },
  privacy: {
    title: '澄悦星港隐私协议',
    text: [
      '这是沙箱里的示例协议，正式版本由运营方提供。',
      '一、我们收集什么。设备识别码用来识别和区分用户；您登录时，我们会收到昵称和头像。',
      '二、权限。读写存储用于视频和壁纸的加载与保存；闹钟与来电权限只在您设置时申请。',
      '三、共享。未经您同意，我们不会把个人信息交给与服务无关的第三方。',
      '四、保存。登录凭证加密保存在您的手机里，退出登录后即删除。',
      '五、您的权利。您可以查看、更正或删除个人信息，也可以随时撤回授权。',
    ],
  },
  terms: {
    title: '澄悦星港服务条款',
    text: [
      '这是沙箱里的示例条款，正式版本由运营方提供。',
      '一、服务。星港为您提供明星闹铃、来电、壁纸、视频、社区与周边商城。',
      '二、账号安全。请保管好您的手机与登录方式，不要把账号借给他人使用。',
      '三、活动。盲盒、福利与投票的规则以各活动页面当时的说明为准。',
      '四、变更与中断。港口也有维护的时候，我们会尽量提前在首页告诉您。',
      '五、联系。遇到问题，请在“我的 · 反馈意见”里写信给我们。',
    ],
  },
  purchase: {
    title: '澄悦星港商品购买协议',
    text: [
      '这是沙箱里的示例协议，正式版本由运营方提供。',
      '一、下单。请核对款式、数量与收货地址；支付成功即为下单成功。',
      '二、价格。商品价格与配送费以订单确认页为准。',
      '三、发货。现货在支付后三个工作日内发出，预售商品以详情页写明的日期为准。',
      '四、售后。商品支付成功后不支持无理由退款；收到破损或错发的商品，请在七天内联系客服。',
    ],
  },
  download: {
    title: '下载澄悦星港',
    text: [
      '朋友在星港等你。',
      '这里在正式版本里是应用商店的下载页。装好以后，在“我的 · 填写邀请码”里填上朋友的邀请码。',
    ],
  },
}

export function showAgreement({ title, text }: { title: string; text: string[] }): string {
  return `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>
  body { margin: 0; padding: 24px 20px 40px; color: #1a2433; font: 15px/27px system-ui, sans-serif }
  h1 { margin: 0 0 16px; font-size: 20px; line-height: 28px }
  p { margin: 0 0 12px }
</style>
<h1>${title}</h1>${text.map((line) => `<p>${line}</p>`).join('')}
</html>
`
}

/** In an ordinary browser, which has none of the app's channels, nothing of it shows. */
const keepsake = (picture: string) => `
<button id="save" hidden>保存图片</button>
<small id="phone"></small>
<script>
  const save = document.getElementById('save')
  window.OnSavePicToAlbum = (answer) => {
    save.textContent = answer.includes('"ret":"0"') ? '已保存到相册' : '没有保存成功，再试一次'
  }
  window.getPublicParam = (answer) => {
    const { ver, os, deviceModel } = JSON.parse(answer)
    document.getElementById('phone').textContent = \`澄悦星港 \${ver} · \${os} · \${deviceModel}\`
  }
  save.onclick = () => SavePicToAlbum.postMessage(new URL('/~sandbox/media/${picture}.webp', location.href).href)
  save.hidden = !window.SavePicToAlbum
  window.AllActivityAnswerGetappinfo?.postMessage('')
</script>`

export function showPage({ title, picture, text, hasKeepsake = false }: Page): string {
  return `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>
  body { margin: 0; min-height: 100vh; color: #fff; font: 16px/28px system-ui, sans-serif; background: #1b1450 url(/~sandbox/media/${picture}.webp) center / cover }
  main { box-sizing: border-box; min-height: 100vh; padding: 40px 24px; display: flex; flex-direction: column; justify-content: flex-end; background: linear-gradient(#1b145000 45%, #1b1450cc) }
  h1 { margin: 0 0 12px; font-size: 24px; line-height: 34px }
  p { margin: 0 0 8px }
  button { align-self: center; margin: 16px 0 8px; padding: 0 32px; border: 0; border-radius: 24px; color: #7373e6; font: 600 16px/48px system-ui, sans-serif; background: #fff }
  button[hidden] { display: none }
  small { min-height: 20px; text-align: center; font-size: 12px; line-height: 20px; opacity: .7 }
</style>
<main><h1>${title}</h1>${text.map((line) => `<p>${line}</p>`).join('')}${hasKeepsake ? keepsake(picture) : ''}</main>
</html>
`
}
