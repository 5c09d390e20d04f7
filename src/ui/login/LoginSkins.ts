import { button, group, image, input, label, rect, scroller, skin } from '#engine/parts';
import { iconButton } from '#ui/kit/ButtonSkins';
import { windowFrame } from '#ui/kit/pieces';
import { centred, text } from '#ui/kit/text';

export const LoginSkin = skin('LoginSkin', { width: 640, height: 1136 }, [
  // The whole screen starts the game, also before its picture has come.
  rect('', { left: 0, right: 0, top: 0, bottom: 0, fillAlpha: 0 }),
  image('bgImg', { centerX: 0, centerY: 0 }),
  group('roleC', { centerX: 0, centerY: 0, width: 640, height: 1136, takesTouch: false }, [
    image('role1', { x: 10, y: 470, takesTouch: false }),
    image('role2', { x: 390, y: 480, takesTouch: false }),
    image('role3', { x: 60, y: 690, takesTouch: false }),
    image('role4', { x: 350, y: 700, takesTouch: false }),
  ]),
  image('titleImg', { source: 'login_logo_png', centerX: 0, top: 90, takesTouch: false }),
  label('verTxt', { ...text.hint, color: '#ffe9c7', left: 16, top: 12 }),
  group('btnGroup', { left: 0, right: 0, top: 14, height: 64, takesTouch: false }, [
    iconButton('noticeBtn', 'login_news', { right: 12, top: 0 }),
    // A new player has no worlds to choose from, which leaves no gap.
    iconButton('accountBtn', 'login_account', { right: 86, top: 0 }),
    iconButton('changeBtn', 'login_switch', { right: 86, top: 0 }),
    iconButton('serverBtn', 'login_worlds', { right: 160, top: 0 }),
    iconButton('xiufuBtn', 'login_repair', { right: 234, top: 0 }),
  ]),
  group('bottomC', { left: 0, right: 0, bottom: 56, height: 90, takesTouch: false }, [
    image('rectBg', { source: 'btn_gold_l', centerX: 0, width: 320, height: 76, takesTouch: false }),
    label('loginTxt', {
      ...centred,
      size: 32,
      weight: 800,
      color: '#fffdf0',
      outline: 3.2,
      outlineColor: '#8a4310',
      centerX: 0,
      top: 17,
      width: 290,
    }),
    button('login_qq', { skinName: 'ButtonBlueMSkin', label: 'QQ', centerX: -120, top: 4, width: 200, visible: false }),
    button('login_wx', {
      skinName: 'ButtonGreenMSkin',
      label: 'WeChat',
      centerX: 120,
      top: 4,
      width: 200,
      visible: false,
    }),
  ]),
  label('desTxt1', { ...text.hint, color: '#ffe9c7', left: 8, bottom: 8, width: 146, size: 12, takesTouch: false }),
  label('desTxt2', { ...text.hint, color: '#ffe9c7', right: 8, bottom: 8, width: 146, size: 12, takesTouch: false }),
  group('bottomC0', { left: 0, right: 0, bottom: 0, height: 110, visible: false }, [
    image('', { source: 'fade_bottom', left: 0, right: 0, top: -70, bottom: 0, takesTouch: false }),
    label('progressTxt', { ...text.plate, size: 21, left: 30, right: 30, top: 20, fit: true }),
  ]),
]);

const body = { width: 520, centerX: 0, centerY: 0 };

export const PasswordLoginSkin = skin('PasswordLoginSkin', { width: 640, height: 1136 }, [
  rect('bgImg', { width: 640, height: 1136 }),
  group('group', { ...body, height: 420 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn' }),
    image('', { source: 'field', left: 56, right: 56, top: 84, height: 60 }),
    input('nameTxt', { ...text.heading, left: 76, right: 76, top: 102 }),
    image('', { source: 'field', left: 56, right: 56, top: 164, height: 60 }),
    input('passwordTxt', { ...text.heading, left: 76, right: 76, top: 182, password: true }),
    button('loginBtn', { skinName: 'ButtonGreenMSkin', left: 56, top: 256, width: 190 }),
    button('loginBtn2', { skinName: 'ButtonBlueMSkin', right: 56, top: 256, width: 190 }),
    button('testLoginBtn', { skinName: 'ButtonPurpleSSkin', label: 'Token', centerX: 0, top: 336 }),
  ]),
]);

export const NoticeSkin = skin('NoticeSkin', { width: 640, height: 1136 }, [
  rect('bgImg', { width: 640, height: 1136 }),
  group('group', { ...body, height: 620 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn' }),
    image('', { source: 'login_news_png', x: 28, y: 58, width: 464, height: 180 }),
    image('', { source: 'frame_thread', x: 24, y: 54, width: 472, height: 188 }),
    image('', { source: 'panel_sunk', left: 28, right: 28, top: 254, bottom: 118 }),
    scroller('cellScroller1', { left: 46, right: 46, top: 268, bottom: 132 }, [
      group('list', {}, [label('txt', { ...text.body, width: 428, lineSpacing: 6 })]),
    ]),
    button('okBtn', { skinName: 'ButtonGreenMSkin', centerX: 0, bottom: 38, width: 200 }),
  ]),
]);

export const StopServerSkin = skin('StopServerSkin', { width: 640, height: 1136 }, [
  rect('bgImg', { width: 640, height: 1136 }),
  group('group', { ...body, height: 640 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn' }),
    image('', { source: 'panel_sunk', left: 36, right: 36, top: 66, bottom: 120 }),
    scroller('cellScroller1', { left: 52, right: 52, top: 82, bottom: 134 }, [
      group('list', {}, [label('contentTxt', { ...text.body, width: 416, lineSpacing: 6 })]),
    ]),
    button('okBtn', { skinName: 'ButtonGreenMSkin', x: 120, y: 542, width: 130 }),
    button('goBtn', { skinName: 'ButtonBlueMSkin', x: 270, y: 542, width: 130 }),
  ]),
]);

export const VerifyNameSkin = skin('VerifyNameSkin', { width: 640, height: 1136 }, [
  rect('bgImg', { width: 640, height: 1136 }),
  group('group', { ...body, height: 360 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn' }),
    image('', { source: 'field', left: 56, right: 56, top: 84, height: 60 }),
    input('editNameTxt', { ...text.heading, left: 76, right: 76, top: 102 }),
    image('', { source: 'field', left: 56, right: 56, top: 164, height: 60 }),
    input('codeNoTxt', { ...text.heading, left: 76, right: 76, top: 182, maxLength: 18 }),
    button('okBtn', { skinName: 'ButtonGreenMSkin', centerX: 0, top: 256, width: 190 }),
  ]),
]);
