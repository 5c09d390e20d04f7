import type { startGame } from './game';

/** Leaves an arena's result. After a victory one of the cards is turned first. */
export async function closeResult(game: Awaited<ReturnType<typeof startGame>>): Promise<void> {
  await game.until(() => game.views().includes('ArenaBattleOverView'), 'the result');
  await game.pass(2500);
  if (game.find('ArenaBattleOverView.fanpaiC[0]')) {
    game.tap('ArenaBattleOverView.fanpaiC[0]');
    await game.pass(1000);
    game.tap('ArenaBattleOverView.fanpaiC[0]');
  }
  game.tap('ArenaBattleOverView.okBtn');
}
