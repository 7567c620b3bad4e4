import { beforeEach, expect, it, vi } from 'vitest';
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import type { DropBean, MonsterBean, PlayerBean } from '#core/contracts/messages';
import { GameTime } from '#core/GameTime';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { row } from '#core/tables/Row';
import { blank } from '#net/messages/codecs';
import { dropBean, monsterBean, playerBean } from '#net/messages/groups/MapModel';
import { Long } from '#net/messages/Long';
import { clock } from '#platform/clock';
import { tweenCount } from '#platform/tween';
import { openScreen } from '../../../tests/harness/screen';
import { addMap, addModel, openScene } from '../../../tests/harness/world';
import { SceneEffectManager } from '../effects/SceneEffectManager';
import { GameDefine } from '../map/GameDefine';
import { centreX, centreY } from '../map/grid';
import { BloadBmps } from '../plates/BloadBmps';
import { PlateBars } from '../plates/PlateBars';
import type { GameSceneManager } from '../scene/GameSceneManager';
import { SceneLayer } from '../scene/SceneLayer';
import { SkillHurt } from '../skills/SkillHurt';
import type { AnimalEntity } from './AnimalEntity';
import type { DropEntity } from './DropEntity';
import { DropIcon } from './DropIcon';
import { EntityDisposeUtil } from './EntityDisposeUtil';
import { EntityManager } from './EntityManager';
import { EntityDeadFsm } from './fsm/EntityDeadFsm';
import { EntityFreeFsm } from './fsm/EntityFreeFsm';
import { EntityState } from './fsm/EntityFSM';
import { EntityMoveFsm } from './fsm/EntityMoveFsm';
import { GameObjectCreator } from './GameObjectCreator';
import type { Minion } from './Minion';
import type { Monster } from './Monster';
import type { GameObject } from './objects/GameObject';
import { PlayerObject } from './objects/PlayerObject';
import type { Player } from './Player';
import { splitHurtValue } from './splitHurtValue';

const FIELD = 903;
const CROSS_SERVER = 904;
const WOLF = 77;
const long = Long.createLongFromNumber;
const time = new GameTime();
const settings = new Map<number, boolean>();
let screen: Awaited<ReturnType<typeof openScreen>>;
let scene: GameSceneManager;
let registry: EntityManager;

beforeEach(async () => {
    screen = await openScreen();
    addModel(70, [1, 3, 4, 10], 5);
    addModel(9003, [1, 3, 4, 10], 5);
    addMap(FIELD, 3072, 2048);
    addMap(CROSS_SERVER, 3072, 2048, { serverType: 2, cls: 36 });
    cm.monster[WOLF] = row('monster', { id: WOLF, name: '苍狼', type: 3, model: 70 });
    scene = openScene();
    registry = EntityManager.init();
    registry.destoryAllEntity();
    settings.clear();
    for (const on of [1131, 1149, 1151, 1159, 1160, 1171, 1192, 1195]) settings.set(on, true);
    gd.player.getSetState = id => settings.get(id) ?? null;
    gd.player.uid = long(1);
    gd.map.enterMap(FIELD);
    registry.changeControlPlayer(long(1));
});

const player = (lid: number, fields: Partial<PlayerBean> = {}): PlayerObject =>
    GameObjectCreator.createRoleByBean({
        ...(blank(playerBean) as PlayerBean),
        lid: long(lid),
        name: 'Abc',
        sex: 1,
        hp: long(80),
        maxHp: long(100),
        ...fields,
    });

const monster = (lid: number, fields: Partial<MonsterBean> = {}): GameObject =>
    GameObjectCreator.createMonsterByBean({
        ...(blank(monsterBean) as MonsterBean),
        lid: long(lid),
        mid: WOLF,
        hp: long(80),
        maxHp: long(100),
        ...fields,
    }) as GameObject;

function put<T extends AnimalEntity>(kind: number, record: GameObject, x = 10, y = 10): T {
    const entity = registry.createEntity(kind, record.id, record) as T;
    registry.enterToMapLayer(entity, SceneLayer.roles);
    entity.setPixelPosition(centreX(x), centreY(y));
    entity.setPosition(x, y);
    entity.changeFSMState(EntityFreeFsm.Instance);
    if (entity.isOwn) registry.changeControlPlayer(record.id);
    return entity;
}

function pass(ms: number, frame = 16): void {
    for (let left = ms; left > 0; left -= frame) {
        clock.advance(Math.min(frame, left));
        time.totalGameTime = clock.now;
        registry.update(time);
        registry.updateLogic(time.totalGameTime);
    }
}

/** Walks east, step after step, and notes when each one ends. */
function walkOn(entity: AnimalEntity, steps: number): number[] {
    const ends: number[] = [];
    const begin = clock.now;
    const step = (): void => {
        entity.prepareToMove(entity.gridX + 1, entity.gridY, GameDefine.Walk_SPEED, entity.isOwn);
        entity.changeFSMState(EntityMoveFsm.Instance);
    };
    entity._entityAI = {
        start() {},
        stop() {},
        moveComplete() {
            ends.push(clock.now - begin);
            if (ends.length < steps) step();
        },
    };
    step();
    return ends;
}

it.each([7, 16, 33])('walks without a gap, whatever the frames last: %i ms', frame => {
    const own = put<Player>(6, player(1));
    const ends = walkOn(own, 4);
    const oneStep = 48 / (GameDefine.Walk_SPEED * 0.06);
    pass(700, frame);
    expect(own.x).toBeCloseTo(centreX(10) + (700 / oneStep) * 48, 6);
    expect([own.gridX, own.y, own.dir, ends.length]).toEqual([13, centreY(10), 2, 2]);
    pass(300, frame);
    expect([own.x, own.isMove]).toEqual([centreX(14), false]);
});

it('keeps its legs going until no new step has come for a while', () => {
    const own = put<Player>(6, player(1));
    walkOn(own, 1);
    const state = (): unknown[] => [own.isMove, own.curFsm?.getState(), own.action];
    pass(240, 8);
    expect(state()).toEqual([false, EntityState.move, 3]);
    pass(104, 8);
    expect(state()).toEqual([false, EntityState.move, 3]);
    pass(24, 8);
    expect(state()).toEqual([false, EntityState.free, 1]);
});

it('sends no two steps at once after a long frame', () => {
    const own = put<Player>(6, player(1));
    const ends = walkOn(own, 4);
    pass(2000, 2000); // the page was asleep
    expect([ends.length, own.gridX]).toEqual([1, 12]);
    expect(own.x).toBeCloseTo(centreX(11) + 30 * GameDefine.Walk_SPEED * 0.06, 6);
});

it('makes up for news that come too early', () => {
    const other = put<Monster>(4, monster(5));
    const step = 48 / (GameDefine.MWalk_SPEED * 0.06);
    const move = (x: number): void => {
        other.prepareToMove(x, 10, GameDefine.MWalk_SPEED);
        other.changeFSMState(EntityMoveFsm.Instance);
    };
    move(11);
    pass(step - 50, 10);
    move(12); // 50 ms before it has arrived
    pass(step - 1, 10);
    expect(other.isMove).toBe(true);
    pass(2, 10);
    expect([other.isMove, other.x]).toEqual([false, centreX(12)]);
});

it('slows down with a buff, never below a tenth', () => {
    const own = put<Player>(6, player(1));
    for (const [id, extraParam] of [
        [1, -9500],
        [2, 5000],
    ] as const)
        cm.buff[id] = row('buff', { bufferEffectType: 40, extraParam });
    const speedWith = (buff: number): number => {
        registry.buffManager.forget(own);
        const add = {
            buffid: buff,
            lid: long(buff),
            time: 0,
            cdtime: 0,
            param: '',
            buffType: 0,
            targetId: own.realUid,
        };
        registry.buffManager.addBuff(own, add);
        own.prepareToMove(11, 10, 4);
        return own.movePostion.speed;
    };
    expect([speedWith(1), speedWith(2)].map(speed => Math.round(speed * 100) / 100)).toEqual([0.4, 6]);
});

it('blocks its cell while a monster lives, and only one', () => {
    const wolf = put<Monster>(4, monster(5));
    put<Player>(6, player(1), 20, 20);
    const free = (...cells: number[]): boolean[] => cells.map(x => gd.map.checkCanStand(x, 10));
    wolf.prepareToMove(11, 10, 1);
    expect([free(10, 11), gd.map.checkCanStand(20, 20)]).toEqual([[true, false], true]);
    wolf.fighterObject.isDead = true;
    wolf.changeFSMState(EntityDeadFsm.Instance);
    expect(free(11)).toEqual([true]);
    wolf.changeFSMState(EntityFreeFsm.Instance); // the dead stay dead
    expect(wolf.curFsm).toBe(EntityDeadFsm.Instance);
    registry.destoryEntity('5');
    expect(free(10, 11)).toEqual([true, true]);
});

it('lets a corpse lie and fade, also when the server has forgotten it', async () => {
    put<Player>(6, player(1));
    const wolf = put<Monster>(4, monster(5), 12);
    scene.initMap(FIELD);
    scene.enter();
    pass(100);
    await screen.loaded();
    const { children } = scene.roleLayer;
    expect(children).toHaveLength(2);
    wolf.fighterObject.isDead = true;
    wolf.changeFSMState(EntityDeadFsm.Instance);
    pass(1400);
    expect([wolf.animal?.alpha, wolf._entityInfo]).toEqual([1, null]);
    registry.destoryEntity('5');
    pass(400);
    expect([children.length, Math.round((children.at(-1)?.alpha ?? 0) * 10)]).toEqual([2, 4]);
    pass(300);
    expect(children).toHaveLength(1);
});

it('lets a corpse lie as long as it may be searched', () => {
    const wolf = put<Monster>(4, monster(5));
    Object.assign(wolf.fighterObject, { isDead: true, canSearchCorpse: true });
    wolf.changeFSMState(EntityDeadFsm.Instance);
    pass(5000);
    expect(wolf.animal?.alpha).toBe(1);
    wolf.fighterObject.canSearchCorpse = false;
    pass(2100);
    expect(wolf.animal?.alpha).toBe(0);
});

it('draws only who is on the screen', () => {
    put<Player>(6, player(1), 5, 5);
    const far = put<Monster>(4, monster(5), 60, 60);
    scene.initMap(FIELD);
    scene.enter();
    pass(60);
    expect([scene.roleLayer.children.length, far._inView]).toEqual([1, false]);
    far.setPixelPosition(centreX(8), centreY(8));
    pass(60);
    expect([scene.roleLayer.children.length, far._inView]).toEqual([2, true]);
});

it('hides summoned creatures with their names, whether they were there or came meanwhile', () => {
    const [BEAST, HIDE] = [78, 1172];
    cm.monster[BEAST] = row('monster', { id: BEAST, name: '白虎', type: 10, model: 70 });
    const beasts: Minion[] = [];
    const come = (lid: number): void => {
        const bean = {
            ...(blank(monsterBean) as MonsterBean),
            lid: long(lid),
            mid: BEAST,
            hp: long(9),
            maxHp: long(9),
        };
        const beast = put<Minion>(7, GameObjectCreator.createPetByBean(bean) as GameObject);
        beast.addToView();
        beasts.push(beast);
    };
    const shown = (isHidden: boolean): unknown => {
        settings.set(HIDE, isHidden);
        for (const beast of beasts) beast.checkSystemSet(HIDE);
        return beasts.map(({ animal, _entityInfo }) => [animal?.view.parent !== null, _entityInfo?._inView]);
    };
    come(5);
    expect(shown(true)).toEqual([[false, false]]);
    come(6);
    expect(shown(false)).toEqual([
        [true, true],
        [true, true],
    ]);
});

it('shows the same names, bars and digits as before when the player switches them off and on again', () => {
    const [CROWD, BARLESS] = [1, 7];
    const MONSTER_NAME = 11;
    const [NAMES, DIGITS, BARS] = [1131, 1149, 1195];
    put<Player>(6, player(1));
    const shield = { shield: long(5), maxShield: long(9) };
    const everybody: AnimalEntity[] = [put(6, player(2, { hp: long(100) })), put(6, player(3, shield))];
    const kinds = [CROWD, BARLESS];
    kinds.forEach((type, at) => {
        cm.monster[WOLF + at] = row('monster', { id: WOLF + at, name: '苍狼', type, model: 70 });
        everybody.push(put(4, monster(5 + at, { mid: WOLF + at })));
    });
    registry.selectEntity('5');
    const shown = (): unknown[] =>
        everybody.map(({ _entityInfo: plate }) => {
            const parts = plate?.view.children ?? [];
            const bars = parts.find(part => part instanceof PlateBars);
            const digits = parts.find(part => part instanceof BloadBmps);
            const isNamed = plate?.getText(MONSTER_NAME)?.view.visible;
            return [isNamed, bars?.blood.isShown, digits?.visible, bars?.shield.isShown].map(Boolean);
        });
    const before = shown();
    expect(before).toEqual([
        [false, false, false, false], // a player who is unhurt
        [false, true, true, true],
        [false, true, true, false], // one of a crowd, and chosen
        [true, false, false, false],
    ]);
    for (const setting of [NAMES, DIGITS, BARS]) {
        for (const isOn of [false, true]) {
            settings.set(setting, isOn);
            for (const entity of everybody) entity.checkSystemSet(setting);
        }
        expect(shown(), `setting ${setting}`).toEqual(before);
    }
    settings.set(BARS, false);
    everybody.push(put(6, player(4, shield)));
    expect(shown().at(-1)).toEqual([false, false, true, false]);
});

it('selects whom the player may attack, and tells the windows', () => {
    const own = put<Player>(6, player(1));
    const wolf = put<Monster>(4, monster(5));
    const told: number[] = [];
    const observer = { update: (id: number) => told.push(id) };
    gd.arpgInst.addObserver(observer);
    gd.yabiao.lid = long(9);
    registry.selectEntity('5');
    registry.selectEntity('5');
    registry.selectEntity('9'); // the own cart
    expect([registry.lastSelect, own._entityTargetId, told]).toEqual(['5', '5', [Notif.targetSelected]]);
    registry.selectEntity();
    expect([registry.lastSelect, told.at(-1), wolf.hasEff(450)]).toEqual([null, Notif.targetCleared, false]);
    registry.selectEntity('5');
    registry.destoryEntity('5'); // it has left the view
    expect([registry.lastSelect, own._entityTargetId, told.at(-1)]).toEqual([null, null, Notif.targetCleared]);
    gd.arpgInst.removeObserver(observer);
});

it.each([
    { waiting: 18, after: [0] },
    { waiting: 101, after: [43, 25, 7, 0] },
    { waiting: 301, after: [113, 55, 37] },
])('takes $waiting things apart bit by bit', ({ waiting, after }) => {
    const util = new EntityDisposeUtil();
    for (let i = 0; i < waiting; i++) util.addTask({ dispose() {} } as never);
    expect(
        after.map(() => {
            util.update(0);
            return util.size;
        }),
    ).toEqual(after);
});

it.each([
    { kind: 'a wolf', type: 3, isShown: true },
    { kind: 'what never has one', type: 7, isShown: false },
])('shows bars again when the player wants to see them, of $kind: $isShown', ({ type, isShown }) => {
    cm.monster[WOLF] = row('monster', { id: WOLF, name: '苍狼', type, model: 70 });
    const wolf = put<Monster>(4, monster(5), 3, 3);
    registry.selectEntity('5');
    wolf.checkSystemSet(1195);
    const bars = wolf._entityInfo?.view.children.find(part => part instanceof PlateBars);
    expect(bars?.blood.isShown ?? false).toBe(isShown);
});

it('leaves no hit points over a leader that the player fights no longer', () => {
    cm.monster[WOLF] = row('monster', { id: WOLF, name: '苍狼', type: 4, model: 70 });
    const plate = put<Monster>(4, monster(5), 3, 3)._entityInfo;
    const hasDigits = (): boolean =>
        plate?.view.children.some(part => part instanceof BloadBmps && part.visible) === true;
    registry.selectEntity('5');
    const before = hasDigits();
    registry.selectEntity();
    expect([before, hasDigits()]).toEqual([true, false]);
});

it('leaves nothing behind', async () => {
    const counts = (): unknown => ({
        timers: clock.pending,
        tweens: tweenCount(),
        effects: SceneEffectManager.Instance.size,
        buffs: registry.buffManager.size,
        shown: Object.values(scene.layers).map(({ children }) => children.length),
    });
    cm.effect[4] = row('effect', { model: 70, action: 1 });
    cm.bufferEffects[3005] = [row('bufferEffects', { effect: 4 })];
    cm.buff[3] = row('buff', { buffeffect: 3005 });
    cm.monstersay[WOLF] = row('monstersay', { content: '嗷#呜', rate: 100 });
    const item = { ...row('item'), 3: '金创药', 19: '5' };
    cm.item[5] = item;
    scene.initMap(FIELD);
    scene.enabled = true;
    await screen.loaded();
    const before = counts();
    const buffs = [{ cfgId: 3, bid: long(8), endTime: 0, param: '' }];
    put<Player>(6, player(1, { performerBufferBean: buffs }), 2, 2);
    const wolf = put<Monster>(4, monster(5), 3, 3);
    registry.selectEntity('5');
    pass(60);
    wolf.rolespeak('嗷');
    wolf.showBloodEffect(-5, 0, 0);
    const bean: DropBean = { ...(blank(dropBean) as DropBean), lid: long(6), itemId: 5, x: 4, y: 4 };
    const drop = registry.createEntity(3, bean.lid, GameObjectCreator.createDrop(bean)) as DropEntity;
    registry.enterToMapLayer(drop, SceneLayer.drops);
    drop.setPixelPosition(centreX(4), centreY(4));
    pass(100);
    await screen.loaded();
    expect(counts()).not.toEqual(before);
    registry.destoryAllEntity();
    SceneEffectManager.Instance.destoryAllEffect();
    expect(counts()).toEqual(before);
});

it('draws a precious thing by its name and beam, or by its icon while the player hides names', () => {
    cm.effect[4] = row('effect', { model: 70, action: 1 });
    cm.item[5] = { ...row('item'), 3: '金创药', 19: '5', [ITEM.dropBeam]: 4 };
    let hasName = true;
    gd.player.checkShowDropName = () => hasName;
    const bean: DropBean = { ...(blank(dropBean) as DropBean), lid: long(6), itemId: 5, x: 4, y: 4, dropTime: 1 };
    const drop = registry.createEntity(3, bean.lid, GameObjectCreator.createDrop(bean)) as DropEntity;
    registry.enterToMapLayer(drop, SceneLayer.drops);
    drop.addToView();
    const shown = () => {
        const isNamed = scene.txtInfoLayer.children.some(({ visible }) => visible);
        return [isNamed, drop.display?.children.some(child => child instanceof DropIcon)];
    };
    const states = [true, false, true].map(isOn => {
        hasName = isOn;
        drop.checkSystemSet();
        return shown();
    });
    expect(states).toEqual([
        [true, false],
        [false, true],
        [true, false],
    ]);
});

it('hands out pooled records and drops that know nothing of their past', () => {
    const first = player(1, { teQuan: 3, foreverBuffer: [7], performerEquipBean: [{ equipIndex: 407, itemId: 9 }] });
    first.dispose();
    first.dispose();
    const [again, other] = [PlayerObject.pool.pop(), PlayerObject.pool.pop()];
    expect([again === first, other === first]).toEqual([true, false]);
    expect(again).toEqual(new PlayerObject());

    const drop = registry.dropPools.pop();
    drop.reset(long(3));
    drop.createComponents(GameObjectCreator.createDrop({ itemId: 5 }));
    drop.doTween(1, 2, long(1), 3, 4);
    drop.dispose();
    drop.reset(long(4));
    expect([drop.uid, drop.tgLid, drop.fromX, drop.tweenx, drop._inView]).toEqual(['4', null, 0, 0, false]);
});

it('reads a player as the map wants it', () => {
    cm.item[21] = { ...row('item'), 17: '501#502' };
    cm.item[22] = { ...row('item'), 17: '601#602' };
    cm.title[31] = row('title', { id: 31, model: '701', roles: 1 });
    const worn = {
        fashionList: [
            { fashionType: 1, fashionId: 31 },
            { fashionType: 2, fashionId: 31 },
        ],
        performerEquipBean: [
            { equipIndex: 407, itemId: 22 },
            { equipIndex: 5, itemId: 21 },
        ],
        unionName: '常山义从',
        sid: 7,
    };
    const here = player(2, worn);
    expect([here.clothModel, here.name, here.titleId, here.unionName]).toEqual([601, 'Abc', 31, '常山义从']);
    expect(player(2, { ...worn, performerEquipBean: [] }).clothModel).toBe(701);
    gd.map.enterMap(CROSS_SERVER);
    const there = player(2, worn);
    expect([there.name, there.titleId, there.fashionClothId, there.unionName]).toEqual(['S7.Abc', 0, 31, '']);
});

it('changes clothes: a legend over all, fashion over what is worn, the mount instead of the body', () => {
    cm.item[41] = { ...row('item'), 17: '801' };
    cm.title[32] = row('title', { id: 32, model: '702', showWeapon: 1, roles: 1 });
    const own = put<Player>(6, player(1));
    const shown = (): (number | undefined)[] => [1, 2, 5].map(layer => own.animal?.getDataSet(layer)?.model);
    const wear = (fields: Partial<PlayerObject>): (number | undefined)[] => {
        Object.assign(own.fighterObject, fields);
        own.updateModels();
        return shown();
    };
    expect(shown()).toEqual([9003, undefined, 9103]);
    expect(wear({ weaponItemId: 41, clothItemId: 41 })).toEqual([801, 801, 9103]);
    expect(wear({ fashionClothId: 32 })).toEqual([702, undefined, 9103]);
    expect(wear({ legendClothId: 41 })).toEqual([801, undefined, 9103]);
    own.fighterObject.zuoqiPlayerModel = 55;
    expect(wear({ zuoqiModel: 900 })).toEqual([900, undefined, 55]);
    own.fighterObject.isDead = true;
    own.changeFSMState(EntityDeadFsm.Instance); // mounts don't fall
    expect(shown()).toEqual([801, undefined, 9103]);
    own.fighterObject.isDead = false;
    own.changeFSMState(EntityFreeFsm.Instance);
    expect(shown()).toEqual([900, undefined, 55]);
    own.changeZuoqiAnimal();
    expect(shown()).toEqual([801, undefined, 9103]);
    own.bianshen(70);
    expect(shown()).toEqual([70, undefined, undefined]);
    own.bianshen();
    expect(shown()).toEqual([801, undefined, 9103]);
});

it('attacks in a steady rhythm', () => {
    const own = put<Player>(6, player(1));
    gd.player.attIntval = 800;
    pass(200);
    const begin = clock.now;
    own.attackBusy();
    pass(50);
    own.attackBusy();
    expect([own._busy - begin, own.isBusy]).toEqual([1580, true]);
    pass(1530 + 100);
    expect(own.isBusy).toBe(false);
    own.attackBusy();
    expect(own._busy - clock.now).toBeCloseTo(790);
});

it('splits a blow into the two numbers that are shown', () => {
    const random = vi.spyOn(CommonUtils, 'getRandom').mockImplementation(low => low); // 45 and 60 percent
    const hurts = [
        [0, 101],
        [1, 101],
        [21, 50],
        [7, 9],
        [2, 2],
        [0, 100],
    ].map(([plus = 0, hurt = 0]) => SkillHurt.create('1', plus, 0, hurt));
    const parts = (mode: number): number[][] => splitHurtValue(hurts, mode).map(({ plus, hurt }) => [plus, hurt]);
    expect(parts(1)).toEqual([
        [0, 46],
        [1, 61],
        [21, 50],
        [7, 9],
        [2, 1],
        [0, 50],
    ]);
    expect(parts(2)).toEqual([
        [27, 55],
        [1, 40],
        [21, 0],
        [2, 1],
        [27, 50],
    ]);
    random.mockRestore();
});
