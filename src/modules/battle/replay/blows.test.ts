/*
 * Runs whole fights on the game's own clock and checks when blows land and how long the field
 * stays dark. Clip data is built from the art's motion plans with empty pictures, so the timing is
 * real while nothing has to be drawn. Each test builds a report, opens the battle with it and then
 * moves the clock on in small steps, looking at the state after each.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { gameStage } from '#tests/gameStage';
import { plans } from '#content/art/effects/catalogue';
import { moves } from '#content/art/figures/drawing/figure';
import { allFigures } from '#content/art/figures/figures';
import { heroes } from '#content/tables/heroList';
import { App } from '#core/App';
import { BattleConst } from '#data/BattleConst';
import { BattleTypeCons } from '#data/enums';
import { BaseRoleList } from '#data/tables';
import { advance, clock } from '#engine/clock';
import { onFailure } from '#engine/events';
import type { ClipData } from '#engine/MovieClip';
import { RectShape } from '#engine/shapes';
import { ReportBuilder } from '#server/fight/builder';
import { loadTables } from '#server/game/tables';
import { BattleUtils } from './BattleUtils';

// Fights with the motions and the moments of the game's own art, but without its pictures.

const pictures = (count: number): null[] => Array.from({ length: count }, () => null);
const figures = allFigures();

/**
 * Stands in for the resource lookup: an effect's plan is taken first, then a figure's motions, and
 * an unknown key gives null.
 */
function clipOf(key: string): ClipData | null {
  const clip: ClipData = { fps: 20, frames: [], labels: [], events: new Map(), top: 0 };
  const [look, plan] = [figures[key], plans[key]];
  if (plan) return { ...clip, frames: pictures(plan.frames), events: new Map(plan.events) };
  if (!look) return null;
  for (const [name, { length, marks = [] }] of Object.entries(moves(look).motions)) {
    // Motions are laid end to end and frames count from 1. After a first motion of 10 frames the
    // second starts at 11, and its mark 3 becomes an event at frame 14.
    const first = clip.frames.length + 1;
    clip.frames.push(...pictures(length));
    clip.labels.push({ name, first, last: first + length - 1 });
    for (const mark of marks) clip.events.set(first + mark, `@${name}`);
  }
  return clip;
}

let stopHearing: () => void;
beforeAll(loadTables);
beforeEach(() => {
  // Lights and marks have no pictures here.
  stopHearing = onFailure(() => {});
  gameStage();
  // Flight time is divided by the speed, so the first test can count on the full SKILL_MOVE_TIME
  // only at 1.
  BattleUtils.battleSpeed = 1;
  vi.spyOn(App.ResourceUtils, 'getMCDataByHeroNo').mockImplementation(clipOf);
  vi.spyOn(App.SoundManager, 'playEffect').mockReturnValue(undefined);
  vi.spyOn(App.SoundManager, 'playBg').mockReturnValue(undefined);
});
afterEach(() => {
  App.ControllerManager.close('BattleController');
  vi.restoreAllMocks();
  stopHearing();
});

async function begin(builder: ReportBuilder): Promise<void> {
  const battleType = BattleTypeCons.FIGHT_REPORT;
  App.ControllerManager.open('BattleController', { battleData: builder.build(), battleType });
  // Loading needs real time and the battle needs game time, so each pass gives a little of both
  // until the fighters stand.
  while (!App.BattleManager.heros.length) {
    // oxlint-disable-next-line no-await-in-loop -- art comes in between
    await new Promise((done) => setTimeout(done, 0));
    advance(20, 20);
  }
}

test('every blow lands with the gesture that tells of it, or flies off with it', async () => {
  const apart: unknown[] = [];
  for (const { id, figure } of heroes) {
    // oxlint-disable-next-line no-await-in-loop -- one fight after the other
    await begin(
      new ReportBuilder()
        .add(1, id)
        .add(7, 532)
        .round()
        .skill(1, [7, { damage: 10 }]),
    );
    const [hero, foe] = [App.BattleManager.getHero(1)!, App.BattleManager.getHero(7)!];
    // A skill with something that flies lands later by the whole flight, which must not count as a
    // delay.
    const flight = BaseRoleList.getSkills(id)[2]?.process_effect_no ? BattleConst.SKILL_MOVE_TIME : 0;
    let gesture = 0;
    // Keeps the time of the first event only; later ones find it already set.
    hero.role!.addEventListener('frameEvent', () => (gesture ||= clock.now()));
    for (let left = 5000; foe.vo!.hp === foe.vo!.totalHp && left > 0; left -= 10) advance(10, 10);
    const late = clock.now() - gesture - flight;
    // The clock moves by 10 ms, so up to 20 is let pass. Without a flight, a gesture at 1200 and a
    // loss of hp seen at 1210 give 10, which is fine; 1230 gives 30 and is noted. Collecting the
    // misses shows all such heroes in one run.
    if (!gesture || late < 0 || late > 20) apart.push([figure, late]);
    App.ControllerManager.close('BattleController');
  }
  expect(apart).toEqual([]);
});

test('the field stays dark from one skill to the next, and no longer', async () => {
  const builder = new ReportBuilder().add(1, 502).add(2, 526).add(7, 532).round();
  for (const place of [1, 2]) builder.skill(place, [7, { damage: 10 }]);
  await begin(builder.attack(7, [1, { damage: 10 }]).attack(7, [1, { damage: 10 }]));
  const changes: string[] = [];
  for (let left = 12_000; left > 0; left -= 20) {
    advance(20, 20);
    // The dark ground is the rectangle in the role layer. While it fades, its alpha is 0.59 or
    // less and the sample is left out.
    const sheet = App.BattleManager.roleLayer?.children.find((child) => child instanceof RectShape);
    const now = !sheet ? 'light' : sheet.alpha > 0.59 ? 'dark' : '';
    if (now && now !== changes.at(-1)) changes.push(now);
  }
  // Only changes are kept, so a moment of light between the two skills would add another "light"
  // and "dark".
  expect(changes).toEqual(['light', 'dark', 'light']);
});
