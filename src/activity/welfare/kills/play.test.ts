import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { PopCommon } from '#ui/PopCommon';
import { playGame } from '../../../../tests/harness/game';
import type { SevenDayGoal, SevenDayGoalRender } from '../../login/sevenGoals/SevenDayGoal';
import type { ActivityMeirihuoyue } from './ActivityMeirihuoyue';

const [KILLS, WOLF] = [200188, 1101];
const RECHARGE = 2;

const game = await playGame({ hasTasks: true });
const { tapOn: tap } = game;
const open = <P>(uiType: number): P => {
    uim.show(uiType, new UIData());
    game.play(500);
    return (uim.getUI(uiType) as PopCommon).page as P;
};

it('claims by itself for whoever has recharged and wants it', () => {
    const page = open<ActivityMeirihuoyue>(UIType.ActivityChaojifuliPop);
    tap(page.btn_auto1);
    expect(page.btn_auto1.selected).toBe(false);
    game.pay(RECHARGE);
    tap(page.btn_auto1);
    expect([page.btn_auto1.selected, game.role.role.settings[3031]?.state]).toEqual([true, true]);
    game.server.tasks.count(game.role, 'kill', WOLF, 20);
    game.play(500);
    expect([page.txt_kills.text, game.role.role.activities.taken[KILLS]]).toEqual(['当前击杀：20', [20]]);
    uim.hide(UIType.ActivityChaojifuliPop);
});

it('pays a goal of the first day', () => {
    const page = open<SevenDayGoal>(UIType.SevendayPop);
    const goal = () => page.list_goal.getCell(0) as SevenDayGoalRender;
    expect([goal().txt_progress.text, goal().btn.visible]).toEqual(['进度：20/20', true]);
    tap(goal().btn);
    expect([goal().img_ylq.visible, page.txt_progress.text]).toEqual([true, '1/3']);
    uim.hide(UIType.SevendayPop);
});
