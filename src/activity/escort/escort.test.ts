import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { provide } from '#core/late';
import { Notif } from '#core/Notif';
import { row } from '#core/tables/Row';
import { Long } from '#net/messages/Long';
import { clock } from '#platform/clock';
import { YaBiaoData } from './YaBiaoData';

const CART = Long.createLongFromNumber(77);
const FAR = 'word_shenlonghy_05';
const ATTACKED = 'word_shenlonghy_06';

let escort: YaBiaoData;
let heard: number[];
let images: string[];
let cart: { gridX: number; gridY: number } | undefined;

const tell = (lid: Long): void =>
    escort.updateEms({
        lid,
        count: 1,
        countLimit: 3,
        insure: 0,
        localCfgId: 1,
        endTime: 0,
        auto: 0,
        type: 1,
        crossCount: 0,
        crossCountLimit: 0,
        crossCfgId: 0,
    });

beforeEach(() => {
    escort = new YaBiaoData();
    [heard, images, cart] = [[], [], { gridX: 6, gridY: 8 }];
    escort.addObserver({ update: id => void heard.push(id) });
    const ncm = {
        showImage: (name: string) => images.push(name),
        hideImage: (id: number) => void images.splice(id - 1, 1, ''),
    };
    const emIns = { firstPlayer: { gridX: 0, gridY: 0 }, getEntity: () => cart };
    provide({ ncm: ncm as never, emIns: emIns as never });
});

it('watches the cart as long as there is one', () => {
    tell(CART);
    clock.advance(1000);
    expect([images, escort.emsMove]).toEqual([[], 1]); // ten cells away
    clock.advance(1000);
    expect(escort.emsMove).toBe(0);
    cart = { gridX: 6, gridY: 9 };
    clock.advance(1000);
    expect(images).toEqual([FAR]);
    cart = undefined;
    clock.advance(1000);
    expect([images, escort.carGridY]).toEqual([['', FAR], 9]);
    escort.underAttack();
    expect(images).toEqual(['', '', ATTACKED]);
    tell(Long.Zero);
    clock.advance(5000);
    expect(images).toEqual(['', '', '']);
    const { escortStarted, escortEnded, escortInfoArrived } = Notif;
    expect(heard.filter(id => id !== Notif.escortPauseChanged)).toEqual([
        escortStarted,
        escortInfoArrived,
        escortEnded,
        escortInfoArrived,
    ]);
});

it('leads nobody along with a cart that he has just been given, or that he leaves alone', () => {
    const modes: number[] = [];
    const { arpgInst } = gd;
    Object.assign(gd, { arpgInst: { setAutoFight: (mode: number) => void modes.push(mode) } });
    tell(CART);
    clock.advance(1000);
    tell(CART);
    const wasMoving = escort.isAuto; // he follows as soon as it comes into view again
    tell(Long.Zero);
    tell(CART);
    Object.assign(gd, { arpgInst });
    expect([modes, wasMoving, escort.isAuto]).toEqual([[], true, false]);
});

it("keeps whoever goes beside his guild's cart there when his own has arrived", () => {
    const treasure = Long.createLongFromNumber(78);
    const { union } = gd;
    const record = { monster: { lid: treasure, x: 6, y: 8 } };
    Object.assign(gd, { union: { isUnionYaBiao: true, biaoCheAllEntityInfo: { 0: record } } });
    tell(CART);
    escort.followGuilds(treasure);
    heard.length = 0;
    tell(Long.Zero);
    const { lid } = escort;
    escort.followGuilds(Long.Zero); // it has arrived, too
    Object.assign(gd, { union });
    expect([lid, escort.lid]).toEqual([treasure, Long.Zero]);
    expect(heard).toEqual([Notif.escortInfoArrived, Notif.escortEnded]);
});

it('offers the best carts for the player', () => {
    cm.biaoche = {
        1: row('biaoche', { group: 1, level: 10 }),
        2: row('biaoche', { group: 2, level: 20, biaolv: 1 }),
        3: row('biaoche', { group: 3, level: 30 }),
        4: row('biaoche', { group: 4, level: 20, type: 2 }),
    };
    Object.assign(gd.player, { level: 25 });
    expect([escort.getBiaoCheGroup(), escort.getBiaoCheConCfg()?.group]).toEqual([2, 2]);
    Object.assign(gd.player, { level: 5 });
    expect(escort.getBiaoCheGroup()).toBe(0);
});
