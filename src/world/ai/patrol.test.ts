import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { AutopatrolModel } from '#net/messages/groups/AutopatrolModel';
import type { PopCommon } from '#ui/PopCommon';
import { ITEM } from '../../../content/tables/items/ids';
import { FIELD, TOWN } from '../../../content/tables/places';
import { PRODUCT } from '../../../practice/features/patrol/content';
import { hitPoints } from '../../../practice/game/World';
import { playGame } from '../../../tests/harness/game';
import type { AutoPatrolPanel } from '../../store/patrol/AutoPatrolPanel';

const [FLEES_HOME, REVIVES] = [1170, 200001];
const [ATTACK, HEAL, TRAVEL] = [69001, 110002, 72001];
const AUTO_FIGHT = 1;

const game = await playGame();
const { role, server } = game;
const route = AutopatrolModel.ins();

it('patrols by itself: flees, is healed, falls, and always comes back to fight', () => {
    role.role.level = gd.player.level = 10;
    role.maxHp = 1_000_000;
    role.bag.give(ITEM.returnScroll, 20, true);
    server.bagChanged(role, 0);
    game.pay(PRODUCT);
    for (const [slot, place] of [4001, 4002].entries()) route.send2(place, 5001 + slot);
    route.send2(REVIVES, 0);
    game.playUnseen(8000); // what greets the player
    gd.player.settingDic[FLEES_HOME] = { id: FLEES_HOME, state: true, state1: false, value: 50, value2: 0 };
    heal(1);
    uim.hideAllUI();
    uim.show(UIType.AutoPatrolPop);
    game.play(500);
    game.tapOn(((uim.getUI(UIType.AutoPatrolPop) as PopCommon).page as AutoPatrolPanel).btn_xunhang, 4000);
    expect(fightsAt(0)).toBe(true);

    role.healedAt = server.clock.now; // the healer has just been there
    heal(0.3);
    game.until(() => gd.map.curMapId === TOWN, 10_000);
    const scrolls = role.bag.total(ITEM.returnScroll);
    game.sent.length = 0;
    game.playUnseen(45_000);
    expect([gd.map.curMapId, asked(TRAVEL)]).toEqual([TOWN, 0]); // he isn't well yet
    game.playUnseen(25_000);
    expect([asked(HEAL) > 0, asked(TRAVEL), role.bag.total(ITEM.returnScroll)]).toEqual([true, 1, scrolls]);
    expect(fightsAt(1)).toBe(true);

    const [monster] = server.world.fieldOf(role).monsters.values();
    if (!monster) throw new Error('There are no monsters');
    role.hp = 0;
    server.world.fights.deaths.fell(server.world.fieldOf(role), role, monster);
    game.playUnseen(5000);
    expect(fightsAt(0)).toBe(true);
});

it('leaves the player where he has gone himself', () => {
    game.travel(TOWN, 32, 37);
    game.playUnseen(15_000);
    expect([gd.map.curMapId, gd.autopatrol.guajiState]).toEqual([TOWN, false]);
});

const asked = (request: number): number => game.sent.filter(([id]) => id === request).length;

/** The player has such a share of his life. */
function heal(share: number): void {
    role.hp = Math.round(role.maxHp * share);
    server.world.tell(server.world.fieldOf(role), role, 69004, hitPoints(role));
    game.play(300);
}

/** Whether the patrol fights, at this place of its route. */
function fightsAt(place: number): boolean {
    game.sent.length = 0;
    game.playUnseen(10_000);
    const { autopatrol, arpgInst, map } = gd;
    const isOn = autopatrol.guajiState && arpgInst.autoFightType === AUTO_FIGHT;
    return isOn && map.curMapId === FIELD && autopatrol.curIndex === place && asked(ATTACK) > 0;
}
