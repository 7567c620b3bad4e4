import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import type { PopCommon } from '#ui/PopCommon';
import { playGame } from '../../tests/harness/game';
import type { BossShouLinView } from './challenge/BossShouLinView';

const [CAMP, GUAN_HAI, HIS_ROW] = [160001, 1222, 722];

const game = await playGame();
const page = () => (uim.getUI(UIType.BossChallengePop) as PopCommon).page as BossShouLinView;
const tap = (control: Control): void => {
    const { x, y } = control.toStage(control.width / 2, control.height / 2);
    game.screen.tap(x, y);
    game.play(300);
};
const open = (): void => {
    uim.show(UIType.BossChallengePop, new UIData(undefined, 0, 2, HIS_ROW));
    game.play(500);
};

it('leads from the list of bosses to one of them, and tells when he is back', () => {
    game.role.role.level = 10;
    gd.player.level = 10;
    open();
    expect([page().cfg?.type, gd.xuanShang.allNumData[HIS_ROW]]).toMatchObject([
        HIS_ROW,
        { liveCount: 2, totalCount: 2 },
    ]);
    const [way] = page().deliver_list.cells;
    if (way) tap(way);
    game.play(500);
    expect([uim.getUI(UIType.BossChallengePop), gd.map.curMapId]).toEqual([undefined, CAMP]);

    const field = game.server.world.fieldOf(game.role);
    const boss = [...field.monsters.values()].find(({ breed }) => breed.id === GUAN_HAI);
    if (!boss) throw new Error('He is away');
    boss.hp = 0;
    game.server.world.fights.deaths.fell(field, boss, game.role);
    game.play(1000);
    const away = Number(cm.getMonsterConfig(GUAN_HAI)?.reliveDelay) / 1000;
    const left = (gd.xuanShang.mapMonster1Time[GUAN_HAI]?.reliveTime ?? 0) - game.server.seconds;
    expect(Math.abs(left - away)).toBeLessThanOrEqual(2);
    expect(gd.boss.bossDropCount[20]).toEqual({ group: 20, count: 1 });
    open();
    const [camp, ruins] = page().deliver_list.items.source;
    const living = [camp, ruins].map(one => gd.xuanShang.mapMonsterNum[(one as { mapId: number }).mapId]?.count);
    expect([gd.xuanShang.allNumData[HIS_ROW]?.liveCount, living]).toEqual([1, [0, 1]]);
});
