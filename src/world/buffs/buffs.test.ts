/*
 * Plays server messages about buffs to one monster and checks its locks, tint, effects and model,
 * and the notices sent. The tables are filled once with four small buffs; the scene and the wolf
 * are made anew for every test. The manager is the shared instance, so its records outlive a test
 * unless the entity that has them is destroyed. `add` sends a buff and `state` reads the result in
 * one list.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import type { MonsterBean } from '#core/contracts/messages';
import { FilterUtil } from '#core/FilterUtil';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { row } from '#core/tables/Row';
import { blank } from '#net/messages/codecs';
import { monsterBean } from '#net/messages/groups/MapModel';
import { Long } from '#net/messages/Long';
import { openScreen } from '../../../tests/harness/screen';
import { addMap, addModel, openScene } from '../../../tests/harness/world';
import { SceneEffectManager } from '../effects/SceneEffectManager';
import { EntityManager } from '../entities/EntityManager';
import { GameObjectCreator } from '../entities/GameObjectCreator';
import type { Monster } from '../entities/Monster';
import { ARpgBuffManager } from './ARpgBuffManager';

const buffs = ARpgBuffManager.Instance;
const long = Long.createLongFromNumber;
/**
 * Ids of rows, not kinds: the kind is the `buffeffect` that each row is given below, such as 3005
 * for row 1.
 */
const [NUMB, FROZEN, HIDDEN, CHANGED] = [1, 2, 3, 4];
const [STARS, ICE] = [11, 12];
let wolf: Monster;

beforeAll(async () => {
    await openScreen();
    addModel(70, [1], 5);
    addMap(905, 800, 600);
    cm.monster[77] = row('monster', { id: 77, model: 70 });
    for (const effect of [STARS, ICE]) cm.effect[effect] = row('effect', { model: 70, action: 1 });
    cm.buff[NUMB] = row('buff', { buffeffect: 3005, isshow: 1 });
    cm.buff[FROZEN] = row('buff', { buffeffect: 1010 });
    cm.buff[HIDDEN] = row('buff', { buffeffect: 3011, disappear: 1 });
    cm.buff[CHANGED] = row('buff', { buffeffect: 1019, parameter: '71' });
    // Listed under three kinds, to show that it is started once for two buffs and not at all for a
    // hidden one.
    const shared = row('bufferEffects', { effect: STARS });
    cm.bufferEffects[3005] = [shared];
    cm.bufferEffects[1010] = [shared, row('bufferEffects', { effect: ICE })];
    cm.bufferEffects[3011] = [shared];
});

beforeEach(() => {
    openScene();
    const registry = EntityManager.init();
    // The new wolf gets the same id, 5, so the one of the test before has to go first.
    registry.destoryAllEntity();
    SceneEffectManager.Instance.destoryAllEffect();
    gd.map.enterMap(905);
    const bean = { ...(blank(monsterBean) as MonsterBean), lid: long(5), mid: 77 };
    wolf = registry.createEntity(
        4,
        bean.lid,
        GameObjectCreator.createMonsterByBean(bean) ?? wolf.fighterObject,
    ) as Monster;
});

/**
 * Unless told otherwise, the buff's own id equals its row's, so different rows make separate
 * buffs.
 */
const add = (buffid: number, id = buffid, time = 0): void =>
    buffs.addBuff(wolf, { buffid, lid: long(id), time, cdtime: 0, param: '3', buffType: 0, targetId: wolf.realUid });

/**
 * In this order: `mabi`, `dingshen`, the body's first filter, and whether `STARS` and `ICE` are
 * there.
 */
const state = (): unknown[] => [
    wolf.mabi,
    wolf.dingshen,
    wolf.animal?.getClip(0)?.filters?.[0] ?? null,
    [STARS, ICE].map(effect => wolf.hasEff(effect)),
];

it('locks, tints and marks an entity until the last of its buffs ends', () => {
    add(NUMB);
    add(FROZEN);
    // `NUMB` starts `STARS`; `FROZEN` finds it playing and adds only `ICE`, but its tint wins as
    // the later one.
    expect(state()).toEqual([true, false, FilterUtil.FILTER_FROZEN, [true, true]]);
    buffs.removeBuff(wolf, long(FROZEN));
    // `mabi` was asked for by both, so it stays; only `ICE` goes, as `STARS` belongs to `NUMB`.
    expect(state()).toEqual([true, false, FilterUtil.FILTER_MABI, [true, false]]);
    buffs.removeBuff(wolf, long(NUMB));
    expect(state()).toEqual([false, false, null, [false, false]]);
});

it('locks without a sign where the buff is not to be seen', () => {
    add(HIDDEN);
    expect(state()).toEqual([false, true, null, [false, false]]);
});

it('takes news of a buff without starting it again', () => {
    // The same id, 9, both times: the end moves from 100 to 200, while one buff and one effect
    // remain.
    add(NUMB, 9, 100);
    add(NUMB, 9, 200);
    const [buff] = Object.values(wolf.fighterObject.arpgBuffList);
    expect([buff?.endTime, buff?.param, buff?.effects.length, SceneEffectManager.Instance.size]).toEqual([
        200, 3, 1, 1,
    ]);
});

it('changes an entity into another model for as long as the buff lasts', () => {
    const model = (): number | undefined => wolf.animal?.getDataSet(0)?.model;
    add(CHANGED);
    expect(model()).toBe(71);
    buffs.removeBuff(wolf, long(CHANGED));
    // Without the buff, `check` finds model 0, and the wolf has its own again.
    expect(model()).toBe(70);
});

it('tells the windows what has come and gone', () => {
    const told: number[] = [];
    const observer = { update: (id: number) => told.push(id) };
    gd.arpgInst.addObserver(observer);
    add(NUMB);
    add(FROZEN); // has no icon
    // An id that nobody has is still reported as removed. The wolf is not the own player, so no
    // `ownBuffsChanged` is among the notices.
    buffs.removeBuff(wolf, long(77)); // not its own
    gd.arpgInst.removeObserver(observer);
    expect(told).toEqual([Notif.buffAdded, Notif.buffRemoved]);
});

it('forgets the buffs of who has left', () => {
    add(NUMB);
    // "5" is the wolf's `lid` as text. Destroying the entity alone must empty the manager's map.
    EntityManager.init().destoryEntity('5');
    expect(buffs.size).toBe(0);
});
