import * as words from '#data/words';
import { button, image, input, label, list, scroller, skin } from '#engine/parts';
import { iconButton } from '#ui/kit/ButtonSkins';
import { text } from '#ui/kit/text';
import { popUpSkin } from '#ui/kit/windowSkin';
import { herosCell, nothing } from '#ui/parts';

/** What somebody thinks of a hero. It grows with its text: 89 and 100 are for one line. */
export const HeroCommentItemSkin = skin('HeroCommentItemSkin', { width: 540, height: 100 }, [
  image('bgImg', { source: 'row_paper', x: 0, y: 0, width: 540, height: 89 }),
  image('hotImg', { source: 'comment_hot', x: -8, y: -8, takesTouch: false }),
  label('nameTxt', { ...text.quiet, size: 18, color: '#2a5aa9', x: 36, y: 12, width: 230, fit: true }),
  iconButton('zanBtn', 'base_zan1', { x: 300, y: 0, width: 48, height: 46 }),
  label('zanTxt', { ...text.quiet, size: 17, x: 350, y: 14, width: 60, takesTouch: false }),
  iconButton('caiBtn', 'base_cai1', { x: 418, y: 0, width: 48, height: 46 }),
  label('caiTxt', { ...text.quiet, size: 17, x: 468, y: 14, width: 60, takesTouch: false }),
  label('contentTxt', { ...text.body, x: 20, y: 48, width: 500, lineSpacing: -2, wordWrap: true, takesTouch: false }),
]);

/** A hero's board: the face above, what people say below it, and room to join in. */
export const CommentMainSkin = popUpSkin('CommentMainSkin', { width: 600, height: 930 }, [
  image('', { source: 'frame_window', left: 0, right: 0, top: 0, bottom: -8 }),
  image('', { source: 'paper_doodles_png', left: 22, right: 22, top: 150, bottom: 104, takesTouch: false }),
  image('', { source: 'profile_top_png', x: 22, y: 22, width: 556, height: 130, takesTouch: false }),
  image('', { source: 'line', left: 22, right: 22, top: 150 }),
  herosCell('herosCell', { x: 40, y: 40, scaleX: 0.8, scaleY: 0.8 }),
  label('nameTxt', { ...text.plate, size: 29, align: 'left', x: 146, y: 48, width: 300, fit: true }),
  label('numTxt', { ...text.amount, size: 19, x: 148, y: 92, width: 300 }),
  button('closeBtn', { skinName: 'CloseButtonSkin', right: -20, top: -22 }),
  nothing('nothing', { centerX: 0, top: 330, titleMsg: words.nothingHereYet190480, visible: false }),
  scroller('scr', { left: 30, right: 30, top: 166, bottom: 112 }, [
    list('itemList', { layout: { kind: 'vertical', gap: 4, paddingTop: 6 } }),
  ]),
  image('', { source: 'panel_plum', left: 20, right: 20, bottom: 18, height: 86 }),
  image('', { source: 'field', x: 34, bottom: 34, width: 382, height: 56 }),
  input('contentTxt', { ...text.body, x: 52, bottom: 36, width: 346, height: 52, valign: 'middle', maxLength: 80 }),
  button('sendBtn', { skinName: 'ButtonGreenMSkin', right: 34, bottom: 32, width: 140, msg: words.send20121 }),
]);
