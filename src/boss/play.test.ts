import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { H5HomeUIDownCtrl } from '#hud/bars/H5HomeUIDownCtrl';
import type { Control } from '#kit/Control';
import { Image } from '#kit/Image';
import type { PopCommon } from '#ui/PopCommon';
import { registry } from '#world/ai/registry';
import type { Monster } from '#world/entities/Monster';
import { ITEM } from '../../content/tables/items/ids';
import { playGame } from '../../tests/harness/game';
import type { BossMiZangView } from './challenge/BossMiZangView';
import type { BossShouLinView } from './challenge/BossShouLinView';
import type { BossARPGListPop } from './field/BossARPGListPop';
import type { BossReviveTips } from './field/BossReviveTips';
import { destinationsOf, goTo } from './lists/destinations';
import { Category, rowsOf } from './model/bossRows';
import type { MojinPanel } from './tombRaiders/MojinPanel';

const [CAMP, RUINS, GUAN_HAI, HIS_ROW] = [160001, 160002, 1222, 722];
const [TOWN, FIELD, AUTO_FIGHT] = [10010, 103, 1];
const [WELFARE, PEI_YUANSHAO, PEI_ROW] = [1, 1221, 2001];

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
    const bar = uim.getUI(UIType.H5HomeUIDownCtrl) as H5HomeUIDownCtrl;
    tap(bar.btn_toggle); // the windows' buttons lie over the skill keys now
    uim.show(UIType.GuidePop); // one of the ways to the list
    open();
    expect([page().cfg?.type, gd.xuanShang.allNumData[HIS_ROW]]).toMatchObject([
        HIS_ROW,
        { liveCount: 2, totalCount: 2 },
    ]);
    const [way] = page().deliver_list.cells;
    if (way) tap(way);
    game.play(500);
    const windows = [UIType.BossChallengePop, UIType.GuidePop].map(type => uim.getUI(type));
    expect([...windows, gd.map.curMapId, bar.toggleFlag]).toEqual([undefined, undefined, CAMP, true]);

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

/** Fells a boss, waits until he is back, and answers what the player is told then. */
function awaitReturn(map: number, breedId: number): BossReviveTips | undefined {
    const { world } = game.server;
    const field = world.fields.get(map) ?? expect.fail('There is no such map');
    const boss = [...field.monsters.values()].find(({ breed }) => breed.id === breedId) ?? expect.fail('He is away');
    boss.hp = 0;
    world.fights.deaths.fell(field, boss, game.role);
    game.playUnseen(boss.breed.away + 2000);
    return uim.getUI(UIType.BossReviveTips) as BossReviveTips | undefined;
}

it('tells on boss maps when a field boss is back, if the player wants it, and leads there', () => {
    uim.hideAllUI();
    game.role.hp = game.role.maxHp = 1e9;
    game.playUnseen(120_000); // he has fallen before
    game.travel(RUINS, 22, 39);
    uim.show(UIType.BossARPGListPop, new UIData(undefined, 1, CAMP));
    game.play(500);
    tap((uim.getUI(UIType.BossARPGListPop) as BossARPGListPop).btn_hh);
    uim.hide(UIType.BossARPGListPop);
    const tips = awaitReturn(CAMP, GUAN_HAI) ?? expect.fail('Nobody has told');
    expect([tips.txt_name.text, tips.txt_desc.text]).toEqual(['管亥', '已在卧牛山寨复活']);
    tap(tips.btn_go);
    expect([gd.map.curMapId, Boolean(uim.getUI(UIType.BossReviveTips))]).toEqual([CAMP, false]);
});

it('tells everywhere when a boss of the welfare list is back, until the player wants it no longer', () => {
    game.travel(103, 32, 17);
    const box = () => {
        uim.show(UIType.BossChallengePop, new UIData(undefined, WELFARE, 1, PEI_ROW));
        game.play(500);
        return (page() as unknown as BossMiZangView).relive_check;
    };
    tap(box());
    uim.hide(UIType.BossChallengePop);
    const tips = awaitReturn(CAMP, PEI_YUANSHAO) ?? expect.fail('Nobody has told');
    expect(tips.txt_name.text).toBe('裴元绍');
    tap(tips.btn_close);
    gd.boss.reliveSet = []; // as after a new login
    const open = box();
    expect(open.selected).toBe(true);
    tap(open);
    uim.hide(UIType.BossChallengePop);
    expect(awaitReturn(CAMP, PEI_YUANSHAO)).toBeUndefined();
});

it('begins with the boss that it was sent to, whoever else is there', () => {
    const ways = rowsOf(Category.leader).flatMap(row => destinationsOf(row).open);
    const [somebody] = Object.entries(cm.mapnpc).find(([, { mapid }]) => mapid === FIELD) ?? [];
    const found = ways.map(way => {
        game.travel(TOWN, 25, 32);
        gd.arpgInst.headFor(Number(somebody)); // he was on his way to him
        gd.arpgInst.setAutoFight(AUTO_FIGHT);
        Object.assign(game.role, { hp: 1e6, maxHp: 1e6 });
        goTo(way);
        game.play(1000);
        const target = registry.find(game.own._entityTargetId) as Monster | undefined;
        gd.arpgInst.setAutoFight();
        return target?.monsterObject.monsterid;
    });
    expect(found).toEqual(ways.map(({ monsterId }) => monsterId));
});

it('leads tomb raiders on to the next faction once one is finished', () => {
    const { role, server } = game;
    Object.assign(role.role, { level: 10 });
    gd.player.level = 10;
    role.bag.give(ITEM.boundGold, 20_000, true);
    role.bag.give(ITEM.yellowTurban, 50, true);
    server.bagChanged(role, 0);
    uim.show(UIType.HandBookPop);
    game.play(500);
    const rank = (uim.getUI(UIType.HandBookPop) as PopCommon).page as MojinPanel;
    const calls = (): boolean =>
        rank.btn_exit.children.some(part => part instanceof Image && part.source === 'h_hint' && part.visible);
    const seen: boolean[] = [];
    while (rank.btn_up.visible && seen.length < 9) {
        tap(rank.btn_up);
        seen.push(calls());
    }
    expect(seen).toEqual([false, false, false, false, true]);
    uim.hide(UIType.HandBookPop);
});
