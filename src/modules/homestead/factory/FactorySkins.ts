import { boardSkin } from '#ui/kit/boardSkin';
import { centred, text } from '#ui/kit/text';
import { numberBox } from '#core/parts';
import * as words from '#data/words';
import { button, group, image, label, skin } from '#engine/parts';

/** A machine with its belt: what goes in, what comes out, and how long it still takes. */
export const FactoryQueueSkin = skin(
  'FactoryQueueSkin',
  {
    width: 524,
    height: 190,
    // "idle" has nothing to do, "done" waits for the player.
    states: {
      idle: { machineImg: { source: 'homestead_json.machine_off' }, fireImg: { visible: false } },
      done: { bgImg: { source: 'panel_gold' }, readyImg: { visible: true }, fireImg: { visible: false } },
    },
  },
  [
    image('bgImg', { source: 'panel_plum', left: 0, right: 0, top: 0, height: 180 }),
    image('fireImg', { source: 'glow', x: 84, y: -20, width: 210, height: 190, alpha: 0.55 }),
    image('readyImg', { source: 'glow', x: 241, y: 2, width: 160, height: 160, visible: false }),
    image('', { source: 'homestead_json.belt', x: 14, y: 110, width: 352, height: 26 }),
    image('resImg0', { x: 26, y: 48, width: 66, height: 66 }),
    image('resImg1', { x: 288, y: 48, width: 66, height: 66 }),
    image('machineImg', { source: 'homestead_json.machine', x: 115, y: 6 }),
    image('', { source: 'capsule_plum', x: 16, y: 142, width: 130, height: 28 }),
    label('cstResNo0', { ...text.icon, size: 18, x: 22, y: 146, width: 118, fit: true }),
    image('', { source: 'capsule_gold', x: 244, y: 141, width: 120, height: 30 }),
    label('cstResNo1', { ...text.icon, size: 19, x: 250, y: 146, width: 108, fit: true }),
    group('processInfoGp', { x: 376, y: 14, width: 136, height: 90, takesTouch: false }, [
      label('', { ...text.lightRow, ...centred, size: 19, msg: words.processing364156, x: 0, y: 4, width: 136 }),
      label('', {
        ...text.light,
        ...centred,
        size: 16,
        color: '#cdbde6',
        msg: words.timeLeft364123,
        x: 0,
        y: 32,
        width: 136,
      }),
      label('timeTxt', { ...text.timer, size: 22, weight: 800, x: 0, y: 54, width: 136, align: 'center' }),
    ]),
    button('btnGetRes', { skinName: 'ButtonGreenMSkin', msg: words.collect364125, x: 372, y: 110, width: 140 }),
  ],
);

/** Its four queues are stacked in `queueGp`. */
export const ProcessingFactorySkin = boardSkin(
  'ProcessingFactorySkin',
  { width: 596, height: 846, hint: 448, msg: words.factory364120 },
  [group('queueGp', { x: 36, y: 60, width: 524, height: 760, passThrough: true })],
);

const line = <const Value extends string>(value: Value, msg: number, source: string, y: number) =>
  group('', { x: 36, y, width: 408, height: 56, takesTouch: false }, [
    image('', { source: 'panel_sunk', left: 0, right: 0, top: 0, bottom: 0 }),
    image('', { source, x: 10, y: 6, width: 44, height: 44 }),
    label('', { ...text.quiet, msg, x: 66, y: 18, width: 160, fit: true }),
    label(value, { ...text.heading, x: 230, y: 15, width: 160, align: 'right', fit: true }),
  ]);

/** Spends energy on a queue's time. */
export const EnergyAccelerationSkin = boardSkin(
  'EnergyAccelerationSkin',
  { width: 480, height: 500, hint: 286, msg: words.energy364126 },
  [
    line('energyTxt', words.energy364126, 'attr_energy', 58),
    line('savedTxt', words.timeSaved364127, 'sign_fast', 122),
    line('leftTxt', words.timeLeft364128, 'hourglass2', 186),
    numberBox('numBox', { skinName: 'NumberBoxSkin', x: 60, y: 264 }),
    label('mostTxt', {
      ...text.good,
      ...centred,
      msg: words.thatIsAllIt364169,
      x: 40,
      y: 330,
      width: 400,
      visible: false,
    }),
    button('okBtn', { skinName: 'ButtonGoldLSkin', msg: words.start21562, centerX: 0, y: 372, width: 260 }),
  ],
);
