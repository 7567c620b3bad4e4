import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { cm } from '#core/cm';
import { GlobelUtil } from '#core/GlobelUtil';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { ItemEffects } from '#hud/stick/ItemEffects';
import { blankAnswer } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import { clock } from '#platform/clock';
import { frame } from '#platform/frame';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import { ITEM } from '../../../content/tables/items/ids';
import { monsterBean, playerBean } from '../../../practice/game/beans';
import { Client } from '../../../practice/game/testing/Client';
import { playGame } from '../../../tests/harness/game';
import { nearest } from '../ai/enemies';
import { cellsBetween } from '../ai/ranges';
import { registry } from '../ai/registry';
import type { Monster } from '../entities/Monster';
import { centreX } from '../map/grid';
import { SkillManager } from '../skills/SkillManager';

const [FIELD, TOWN] = [103, 10010];
const [WALK, RUN, CAST, PICK_UP] = [68001, 68002, 69001, 67031];
const [AUTO_FIGHT, BESIDE_CART] = [1, 4];
/** The kind of monsters that are carts. */
const CART = 6;
const [FRAME, MINUTE] = [1000 / 60, 60_000];
const STICK = { x: 160, y: 590 };
/** An open square, and a meadow among wolves. */
const [SQUARE, MEADOW] = [
    [TOWN, 25, 32],
    [FIELD, 47, 21],
] as const;

let game: Awaited<ReturnType<typeof playGame>>;

beforeAll(async () => {
    game = await playGame();
    uim.hideAllUI();
});

beforeEach(() => {
    gd.arpgInst.setAutoFight();
    Object.assign(game.role, { hp: 1_000_000, maxHp: 1_000_000 });
});

/** What the client has sent of some kinds since the last look. */
const requests = (...ids: number[]) => game.sent.splice(0).filter(([id]) => ids.includes(id));

const cellOf = ({ gridX, gridY }: { gridX: number; gridY: number }) => ({ x: gridX, y: gridY });

const nearestMonster = (): Monster => {
    const [monster] = nearest(Object.values(registry.monsters()), ({ fighterObject }) => !fighterObject.isDead);
    if (!monster) throw new Error('There is no monster in sight');
    return monster;
};

const tapOn = ({ x, y }: Monster): void => game.screen.tap(...game.at(x / 48 - 0.5, y / 32 - 0.5));

/** Everything that a map could leave behind. */
const leftovers = () => ({
    timers: clock.repeating,
    steps: frame.size,
    hands: game.scene.root.listenerCount('pointerdown'),
    observers: (Reflect.get(gd.arpgInst, 'observers') as unknown[]).length,
});

/** What remains all the time while the game goes on: countdowns come and go, a leak stays. */
const lasting = (): ReturnType<typeof leftovers> => {
    const least = leftovers();
    for (let half = 0; half < 60; half++) {
        game.playUnseen(500);
        for (const [what, count] of Object.entries(leftovers())) {
            const key = what as keyof typeof least;
            least[key] = Math.min(least[key], count);
        }
    }
    return least;
};

const grown = (before: ReturnType<typeof leftovers>, after: ReturnType<typeof leftovers>) =>
    Object.entries(after).filter(([what, count]) => count > before[what as keyof typeof before]);

it('goes one step for a tap, and on and on for a held finger', () => {
    game.travel(...SQUARE);
    requests();
    game.screen.tap(...game.at(30, 32));
    game.play(2000);
    expect(requests(WALK, RUN)).toEqual([[RUN, 27, 32, expect.any(Number)]]);

    const place = game.at(35, 32);
    game.screen.press(...place, { id: 2 });
    game.play(1500);
    game.screen.release(...place, { id: 2 });
    game.play(1000);
    expect(requests(WALK, RUN).length).toBeGreaterThan(2);
    expect(game.own.isMove).toBe(false);
    expect(cellOf(game.own)).toEqual({ x: game.role.x, y: game.role.y });
});

it('runs evenly under the joystick while another finger taps', () => {
    game.travel(...SQUARE);
    uim.show(UIType.HomeUIVirtual);
    game.play(100);
    game.screen.press(STICK.x, STICK.y, { id: 4 });
    game.screen.move(STICK.x + 60, STICK.y, { id: 4 });
    game.play(200);
    const strides: number[] = [];
    for (let at = 0; at < 120; at++) {
        const { x } = game.own;
        if (at === 40) game.screen.press(900, 300, { id: 5 });
        if (at === 50) game.screen.release(900, 300, { id: 5 });
        game.screen.frame(FRAME);
        strides.push(game.own.x - x);
    }
    expect(Math.min(...strides)).toBeCloseTo(Math.max(...strides), 3);
    expect(Math.min(...strides)).toBeGreaterThan(3);

    game.screen.release(STICK.x + 60, STICK.y, { id: 4 });
    game.play(700);
    expect(game.own.isMove).toBe(false);
    uim.hide(UIType.HomeUIVirtual);
});

it('walks up to a tapped monster and strikes until it falls, bars and fall in time with the blows', () => {
    game.travel(...MEADOW);
    const monster = nearestMonster();
    const { fighterObject } = monster;
    const blow = vi.spyOn(game.server.world, 'strike').mockImplementation(() => {}); // its own casts would be counted, too
    requests();
    tapOn(monster);
    game.until(() => fighterObject.truehp < fighterObject.maxHp);
    expect(fighterObject.delayhp).toBe(fighterObject.maxHp); // the blade is still on its way
    expect(SkillManager.Instance.size).toBe(1); // the server's answer has started no cast of its own
    blow.mockRestore();
    const delay = game.until(() => fighterObject.delayhp < fighterObject.maxHp);
    expect(delay).toBeGreaterThan(150);
    expect(delay).toBeLessThan(350);

    game.until(() => fighterObject.truehp === 0);
    expect(fighterObject.isDead).toBe(false);
    game.until(() => fighterObject.isDead, 400);
    game.play(3000);
    const blows = requests(CAST).length;
    expect(blows).toBeGreaterThan(2);
    expect(blows).toBeLessThan(10);
    expect(registry.find(monster.uid)).toBeUndefined();
});

it('only looks at other players while the fight mode spares them', () => {
    game.travel(...SQUARE);
    const other = new Client(game.server).enter('neighbour', { name: '邻人' });
    game.server.world.moveTo(other.player, TOWN, 27, 32);
    game.play(500);
    const [neighbour] = Object.values(registry.players()).filter(player => player !== game.own);
    requests();
    game.screen.tap(...game.at(27, 31.5));
    game.play(1500);
    expect([requests(CAST, WALK, RUN), game.own._entityTargetId]).toEqual([[], neighbour?.uid]);
    gd.arpgInst.setAutoFight(AUTO_FIGHT);
    game.play(1500);
    expect(requests(CAST, WALK, RUN)).toEqual([]);
    game.server.world.moveTo(other.player, FIELD, 0, 0);
});

it('lets the name of a buff rise from whom it lands on, and nothing for a blow without effect', () => {
    const { hurtEffectLayer } = game.scene;
    game.play(1000);
    const { lid } = game.role;
    const id = Long.createLongFromNumber(lid);
    game.own.showBloodEffect(0, 0, 0);
    expect(hurtEffectLayer.children.length).toBe(0);
    const buff = { lid: id, buffId: 1, bid: id, endTime: game.server.seconds + 5, buffCdEndTime: 0, param: '' };
    game.server.world.send(game.role, 70002, buff);
    game.play(100);
    expect(hurtEffectLayer.children.length).toBe(1);
    game.server.world.send(game.role, 70001, { lid: id, bid: id });
});

it('visits a tapped NPC while it fights by itself, and forgets him when the player steers elsewhere', () => {
    game.travel(...SQUARE);
    gd.arpgInst.setAutoFight(AUTO_FIGHT);
    const [npc] = nearest(Object.values(registry.npcs()), one => cellsBetween(game.own, one) > 4);
    if (!npc) throw new Error('Nobody is there');
    const place = [...game.server.world.fieldOf(game.role).fixed.values()].find(({ lid }) => lid === Number(npc.uid));
    const tap = (): void => game.screen.tap(...game.at(place?.x ?? 0, (place?.y ?? 0) - 1));
    tap();
    game.play(300);
    game.screen.tap(...game.at(game.own.gridX, game.own.gridY + 2));
    game.play(1000);
    expect(gd.arpgInst.findNPCid).toBe(0);
    tap();
    game.until(() => gd.arpgInst.mDialogNPC === npc, 5000);
    expect(gd.arpgInst.autoFightType).toBe(AUTO_FIGHT);
    uim.hideAllUI();
    gd.arpgInst.mDialogNPC = null;
});

it('only looks at its own companion', () => {
    game.travel(...MEADOW);
    const { world } = game.server;
    const [wolf] = world.fieldOf(game.role).monsters.values();
    if (!wolf) throw new Error('There are no wolves');
    const lid = Long.createLongFromNumber(77);
    const companion = { ...monsterBean(wolf, 0), lid, x: 47, y: 23, masterId: game.own.realUid };
    world.send(game.role, 67102, { ...blankAnswer(67102), addMonsters: [companion] });
    game.play(500);
    requests();
    game.screen.tap(...game.at(47, 22.5));
    game.play(1500);
    expect([requests(CAST, WALK, RUN), game.own._entityTargetId]).toEqual([[], '77']);
    world.send(game.role, 67102, { ...blankAnswer(67102), exitIdList: [77] });
});

it('walks on beside the own cart as soon as it is in view again, whatever the panels show', () => {
    const { world } = game.server;
    const [wolf] = world.fieldOf(game.role).monsters.values();
    if (!wolf) throw new Error('There are no wolves');
    const lid = Long.createLongFromNumber(78);
    const config = cm.monster[wolf.breed.id] ?? expect.fail('Nobody knows wolves');
    const { type } = config;
    Object.assign(config, { type: CART });
    Object.assign(gd.yabiao, { lid, isAuto: true });
    uim.hide(UIType.H5RightActiveCtrl);
    world.send(game.role, 67102, { ...blankAnswer(67102), addMonsters: [{ ...monsterBean(wolf, 0), lid }] });
    game.play(100);
    expect(gd.arpgInst.autoFightType).toBe(BESIDE_CART);
    Object.assign(config, { type });
    Object.assign(gd.yabiao, { lid: Long.Zero, isAuto: false });
    world.send(game.role, 67102, { ...blankAnswer(67102), exitIdList: [78] });
    uim.show(UIType.H5RightActiveCtrl);
});

it('fetches what lies on the ground, and what the server hands over flies into the bag', () => {
    game.travel(...SQUARE);
    GlobelUtil.pointsDic.bag = { x: 1200, y: 240 };
    const field = game.server.world.fieldOf(game.role);
    game.server.world.drops.drop(
        field,
        { x: 27, y: 32 },
        { itemId: ITEM.smallPotion, count: 1, ownerId: game.role.lid },
    );
    game.play(200);
    const [drop] = field.drops.values();
    if (!drop) throw new Error('Nothing fell');
    requests();
    game.screen.tap(...game.at(drop.x, drop.y));
    game.play(1000);
    expect(requests(PICK_UP)).toEqual([[PICK_UP, Long.createLongFromNumber(drop.lid)]]);

    const { lootContainer: container } = ItemEffects.Instance;
    game.server.world.send(game.role, 67110, [drop.lid]);
    field.remove(drop);
    game.play(300);
    expect(registry.drops()).toEqual({});
    expect(container.children.length).toBe(1);
    game.play(1500);
    expect(container.children.length).toBe(0);
});

it('falls with the blow, and lives again at home', () => {
    const { world } = game.server;
    const getBitten = (): void => {
        game.role.hp = 1;
        const wolf = world.fieldOf(game.role).monsters.get(Number(nearestMonster().uid));
        if (wolf) world.strike(wolf, game.role);
        game.play(150);
    };
    game.travel(...MEADOW);
    getBitten();
    expect(game.own.fighterObject.isDead).toBe(false);
    game.until(() => game.own.fighterObject.isDead, 400);
    requests();
    game.screen.tap(...game.at(45, 21));
    game.play(1000);
    expect(requests(WALK, RUN, CAST)).toEqual([]);

    game.until(() => gd.map.curMapId === TOWN && !game.own.fighterObject.isDead);
    game.play(500);
    expect(AlertDlgManager.ins.all.length).toBe(1); // a word of comfort, which keeps nobody from going on
    requests();
    game.screen.tap(...game.at(game.own.gridX - 8, game.own.gridY));
    game.play(1000);
    expect(requests(WALK, RUN).length).toBe(1);
    game.travel(...MEADOW);
    expect(AlertDlgManager.ins.all.length).toBe(0); // he knows how to go on
    getBitten();
    game.until(() => game.own.fighterObject.isDead, 400);
    world.fights.deaths.revive(game.role, false);
    game.until(() => !game.own.fighterObject.isDead);
    expect(AlertDlgManager.ins.all.length).toBe(1);
    getBitten();
    game.until(() => game.own.fighterObject.isDead, 400);
    expect(AlertDlgManager.ins.all.length).toBe(0);
    game.until(() => gd.map.curMapId === TOWN && !game.own.fighterObject.isDead);
    AlertDlgManager.ins.destroy();
});

it('leaves nothing of a map behind: after ten more of them a tap is still one step', () => {
    const visit = () => {
        game.travel(...MEADOW);
        tapOn(nearestMonster());
        game.play(2000);
        game.travel(...SQUARE);
        game.play(3000);
        return leftovers();
    };
    visit();
    const first = visit();
    for (let at = 0; at < 3; at++) visit();
    expect(grown(first, visit())).toEqual([]);

    requests();
    game.screen.tap(...game.at(30, 32));
    game.play(2000);
    expect(requests(WALK, RUN).length).toBe(1);
});

it('gets off its mount for a blow, and on again with the next step', () => {
    const MOUNT_CARD = 31_501;
    game.role.role.level = 10;
    game.role.bag.give(MOUNT_CARD, 1, true);
    game.play(200);
    gd.bag.sendReqUseItem(1, MOUNT_CARD);
    game.travel(...MEADOW);
    expect(gd.player.zuoqiState).toBe(true);
    tapOn(nearestMonster());
    game.until(() => !gd.player.zuoqiState);
    game.travel(...SQUARE);
    expect(gd.player.zuoqiState).toBe(false);
    game.screen.tap(...game.at(30, 32));
    game.play(500);
    expect([gd.player.zuoqiState, game.own.playerObject.zuoqiModel > 0]).toEqual([true, true]);
});

it('sits on its mount again once it is revived where it fell', () => {
    game.travel(...MEADOW);
    const rides = (): unknown[] => [gd.player.zuoqiState, game.own.playerObject.zuoqiModel > 0];
    expect(rides()).toEqual([true, true]);
    game.role.hp = 1;
    const wolf = game.server.world.fieldOf(game.role).monsters.get(Number(nearestMonster().uid));
    if (wolf) game.server.world.strike(wolf, game.role);
    game.until(() => game.own.fighterObject.isDead, 1000);
    game.play(100);
    expect(rides()).toEqual([true, false]);
    game.server.world.fights.deaths.revive(game.role, false);
    game.until(() => !game.own.fighterObject.isDead);
    expect(rides()).toEqual([true, true]);
    AlertDlgManager.ins.destroy();
});

it('passes over a tomb, which may stand in the only way out', () => {
    game.travel(...SQUARE);
    const { server, own, role } = game;
    const [x, y] = [own.gridX + 2, own.gridY];
    server.world.fieldOf(role).add({ kind: 'tomb', lid: 77, monsterId: 1201, x, y, returnsAt: server.seconds + 60 });
    game.until(() => registry.npcs()[77] !== undefined);
    gd.map.gotoStagePoint(x, y, SQUARE[0]);
    game.play(2000);
    expect([own.gridX, own.gridY, role.x, role.y]).toEqual([x, y, x, y]);
});

it('stands where the server brings it into view again on the same map', () => {
    game.travel(...SQUARE);
    const own = { ...playerBean(game.role), x: 35 };
    game.server.world.send(game.role, 67102, { ...blankAnswer(67102), addPlayers: [own] });
    game.play(100);
    expect([game.own.gridX, game.own.x]).toEqual([35, centreX(35)]);
});

it('seizes a stronghold also when it arrives within its circle, and no longer once it has left the map', () => {
    const [OCCUPATION, x, y] = [121316, 12, 19];
    const seizes = (...place: Parameters<typeof game.travel>): boolean => {
        game.travel(...place);
        return gd.arpgInst.isDuoqi;
    };
    expect([seizes(OCCUPATION, x, y), seizes(...SQUARE)]).toEqual([true, false]);
});

it('fights for ten minutes by itself, and neither tires nor swells', () => {
    game.travel(...MEADOW);
    const field = game.server.world.fieldOf(game.role);
    for (const monster of field.monsters.values()) if (monster.breed.isBoss) field.remove(monster); // it would take minutes
    gd.arpgInst.setAutoFight(AUTO_FIGHT);
    const killed = vi.spyOn(game.server, 'killed');
    game.playUnseen(MINUTE);
    const first = lasting();
    for (let minute = 1; minute < 10; minute++) {
        killed.mockClear();
        requests();
        game.playUnseen(MINUTE);
        expect(killed.mock.calls.length).toBeGreaterThan(3);
        expect(requests(WALK, RUN, CAST).length).toBeLessThan(200);
    }
    expect(grown(first, lasting())).toEqual([]);
});
