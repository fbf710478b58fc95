/*
 * Takes the tycoon through the personal war from signing up to honouring the champion, checking
 * what the client shows at each stage. The player's taps go through the browser, while hurry moves
 * the war on directly in the practice world. A view must be seen before the next hurry, because
 * the following stage brings another view in its place.
 */
import { expect } from 'vitest';
import { beginSeason, hurryTo } from '../../practice/personalwar/timetable.ts';
import { season } from '../../practice/personalwar/war.ts';
import { PCWST } from '../../src/crosswar/personal/stages.ts';
import { enterCompany } from '../support/company.ts';
import { journey } from '../support/journey.ts';

journey(
  'from the main screen into the personal war: sign up, watch the bracket, honour the champion',
  async ({ game }) => {
    const { player, faults } = await enterCompany(game, 'tycoon');
    const { world } = game.practice;
    const [company] = world.present;
    const hurry = (stage: PCWST) => world.attempt('hurrying the war', () => hurryTo(company, stage));
    world.attempt('beginning the war', () => beginSeason(company));
    await player.tap('MenuPanel.PersonalCrossWar');
    await player.tap('PCWApplyView.btn_apply');
    await player.see('PCWApplyView.lbl_price');
    hurry(PCWST.POINT_RACE_CG);
    await player.see('PCWArenaView.btn_left');
    hurry(PCWST.QUARTER_RACE_CG);
    await player.see('PCWKnockoutView.ring_1');
    hurry(PCWST.SHOW_TIME_CG);
    await player.tap('WorshipChampionView.m_comBtn');
    await player.read('WorshipChampionView', /已膜拜|Respects paid/);
    // The button's text tells what the client believes; this asks the practice world whether the
    // worship was recorded there.
    expect(season(company).hasWorshipped).toBe(true);
    expect(faults).toEqual([]);
  },
);
