import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { emIns, uim } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { UILayer, UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import { BagModel } from '#net/messages/groups/BagModel';
import { Long } from '#net/messages/Long';
import { AlertReliveDialog } from '#ui/fight/AlertReliveDialog';
import { NpcDialogManager } from '#ui/npc/NpcDialogManager';
import { PopCommon } from '#ui/PopCommon';
import type { StoreBuyItemAlert } from '#ui/purchases/StoreBuyItemAlert';
import type { BuffSmallTips } from '#ui/tips/BuffSmallTips';
import { hitPoints } from '../../../practice/game/World';
import { playGame } from '../../../tests/harness/game';
import type { BagPop } from '../../bag/window/BagPop';
import type { storeBuyTipItem } from '../../store/tips/storeBuyTipItem';
import type { storeBuyTipView } from '../../store/tips/storeBuyTipView';
import type { HomeUIUpCtrl } from '../bars/HomeUIUpCtrl';
import { HomeUiDownCtrl } from '../bars/HomeUiDownCtrl';
import type { HomeUIRightCtrl } from '../keys/HomeUIRightCtrl';
import { ItemEffects } from '../stick/ItemEffects';
import type { BloodMainView } from '../target/BloodMainView';
import type { BossBloodView } from '../target/BossBloodView';
import type { H5BuffInfoDialog } from '../target/H5BuffInfoDialog';

/** Among wolves. */
const FIELD = 103;
const MEADOW = [FIELD, 47, 21] as const;
const POISONED = 1;
const ALCHEMIST = 142;
const [CAST, ATTACK, POTION] = [69001, 10101, 2001];
const OTHER_POTION = 2002;
const POTIONS = [POTION, OTHER_POTION, 2003];
/** Tab of the character. */
const SKILLS = 4;

js_gameVars.mobileUI = false;
const game = await playGame();
const bar = uim.getUI(UIType.HomeUiDownCtrl);
if (!(bar instanceof HomeUiDownCtrl)) throw new Error('The mouse has no screen');
uim.hide(UIType.GameMemoryDialog); // what greets the player

const press = (code: string): void => {
    game.screen.key('keydown', code);
    game.screen.key('keyup', code);
    game.play(100);
};
const click = (control: Control): void => {
    const { x, y } = control.toStage(control.width / 2, control.height / 2);
    game.screen.tap(x, y);
    game.play(300);
};

it('opens and closes the windows of the first hour by their buttons', () => {
    const { btn_role, btn_bag, btn_map, btn_setting } = bar;
    for (const [button, uiType] of [
        [btn_role, UIType.RolePop],
        [btn_bag, UIType.BagPop],
        [btn_map, UIType.MiniMapPop],
        [btn_setting, UIType.SystemSetPop],
    ] as const) {
        click(button);
        expect(uim.getUI(uiType), `ui type ${uiType}`).toBeDefined();
        press('Escape');
        expect(uim.getUI(uiType), `ui type ${uiType}`).toBeUndefined();
        uim.hide(UIType.BagPop); // it comes along with the character
    }
});

it('opens, turns and closes the character by its two keys', () => {
    const tab = (): unknown => {
        const role = uim.getUI(UIType.RolePop);
        return role instanceof PopCommon && role.currSelectRadioIndex;
    };
    const tabs = ['KeyC', 'KeyV', 'KeyV', 'KeyC', 'KeyC'].map(code => {
        press(code);
        return tab();
    });
    expect(tabs).toEqual([0, SKILLS, false, 0, false]);
    uim.hide(UIType.BagPop);
});

it('casts and heals by the keys that are written on the slots, and fights by itself with Z', () => {
    game.travel(...MEADOW);
    game.until(() => gd.player.handyKeys[0]?.param === ATTACK); // the first skill lies there by itself
    game.sent.length = 0;
    press('Digit1');
    game.until(() => game.sent.some(([id]) => id === CAST));
    gd.arpgInst.setAutoFight();
    game.sent.length = 0;
    press('KeyQ'); // a newcomer has potions there
    expect(game.sent).toContainEqual(expect.objectContaining({ 0: 10004, 2: POTION }));
    press('KeyZ');
    expect(gd.arpgInst.autoFightType).toBe(1);
    press('KeyZ');
    expect(gd.arpgInst.autoFightType).toBe(3);
});

it('tells what a buff of the selected creature does while the mouse is over it', () => {
    game.travel(...MEADOW);
    const wolf = Object.values(emIns.getAllMonster())[0] ?? expect.fail('There is no wolf');
    const { server, role } = game;
    const field = server.world.fieldOf(role);
    const prey = [...field.monsters.values()].find(({ lid }) => `${lid}` === wolf.uid) ?? expect.fail('It is gone');
    emIns.selectEntity(wolf.uid);
    const { buffs } = server.world.fights;
    role.session.send(70002, buffs.put(field, prey, { id: POISONED, seconds: 60, factor: 0 }, role));
    game.play(500);
    const head = (uim.getUI(UIType.BloodMainView) as BloodMainView).children[0] as BossBloodView;
    const [icon] = head.buffGro.children;
    const { x, y } = icon?.toStage(16, 16) ?? expect.fail('It is not poisoned');
    game.screen.move(x, y);
    game.play(100);
    const tips = uim.getUI(UIType.BuffSmallTips) as BuffSmallTips | undefined;
    expect([tips?.txt_name.text, tips?.txt_info.text]).toEqual(['中毒', expect.stringMatching(/^剩余时间：00:0[01]:/)]);
    game.screen.move(x, y + 300);
    game.play(100);
    expect(uim.getUI(UIType.BuffSmallTips)).toBeUndefined();
});

it('warns the strong once when their health is low, until it is better', () => {
    game.travel(FIELD, 32, 17);
    for (const id of POTIONS) game.role.bag.pay(id, game.role.bag.total(id)); // he would heal himself
    game.server.bagChanged(game.role, 0);
    const hurt = (part: number): boolean => {
        game.role.hp = Math.floor(part * game.role.maxHp);
        game.server.world.tell(game.server.world.fieldOf(game.role), game.role, 69004, hitPoints(game.role));
        game.play(500);
        return uim.getUI(UIType.LowHpTips) !== undefined;
    };
    expect(hurt(0.2)).toBe(false);
    gd.player.level = 101;
    expect([hurt(0.9), hurt(0.2), hurt(0.4), hurt(0.9), hurt(0.2)]).toEqual([false, true, true, false, false]);
});

it('lets the fallen return by a click', () => {
    game.travel(...MEADOW);
    game.role.hp = 1;
    const wolf = Object.values(emIns.getAllMonster())[0];
    if (!wolf) return expect.fail('There is no wolf');
    emIns.selectEntity(wolf.uid);
    press('Digit1');
    game.until(() => uim.getUI(UIType.AlertReliveDialog) !== undefined, 60_000);
    const dialog = uim.getUI(UIType.AlertReliveDialog);
    if (!(dialog instanceof AlertReliveDialog)) return expect.fail('Nobody asks');
    game.play(1000);
    click(dialog.btn_cancel);
    game.until(() => !game.own.fighterObject.isDead);
    expect(uim.getUI(UIType.AlertReliveDialog)).toBeUndefined();
});

it('sells potions on the spot when the one on a key is used up', () => {
    const { bag } = game.role;
    bag.give(OTHER_POTION, 1, true);
    game.server.bagChanged(game.role, 0);
    click(bar.btn_bag);
    const inBag = (uim.getUI(UIType.BagPop) as BagPop).itemContainer.cells;
    const cell = inBag.find(({ data }) => (data as GridData).itemId === OTHER_POTION) ?? expect.fail('None came');
    const [{ KeyArr }, place] = [uim.getUI(UIType.HomeUIRightCtrl) as HomeUIRightCtrl, cell.toStage(30, 30)];
    const key = KeyArr[4]?.toStage(20, 20) ?? expect.fail('There is no fifth key');
    game.screen.press(place.x, place.y);
    game.screen.move(key.x, key.y);
    game.screen.release(key.x, key.y);
    game.until(() => gd.player.handyKeys[4]?.param === OTHER_POTION);
    press('Escape');
    const drinks = (): boolean => {
        game.sent.length = 0;
        press('Digit5');
        game.play(2000);
        return game.sent.some(([id, , itemId]) => id === 10004 && itemId === OTHER_POTION);
    };
    expect([drinks(), drinks()]).toEqual([true, false]);
    const [, offer] = (uim.getUI(UIType.storeBuyTipView) as storeBuyTipView).item_list.cells;
    click((offer as storeBuyTipItem).btn_buy);
    click((uim.getUI(UIType.StoreBuyItemAlert) as StoreBuyItemAlert).buyBtn);
    expect(drinks()).toBe(true);
});

it('sells more of what ran out in a quick-use slot, and uses that by the same key', () => {
    const { bag } = game.role;
    uim.hide(UIType.storeBuyTipView);
    bag.pay(POTION, bag.total(POTION));
    game.server.bagChanged(game.role, 0);
    BagModel.ins().send34(); // the player sorts the bag
    game.play(500);
    const drinks = (): boolean => {
        game.sent.length = 0;
        press('KeyQ');
        game.play(2000);
        return game.sent.some(([id, , itemId]) => id === 10004 && itemId === POTION);
    };
    expect([drinks(), Boolean(uim.getUI(UIType.storeBuyTipView))]).toEqual([false, true]);
    uim.hide(UIType.storeBuyTipView);
    bag.give(POTION, 3, true);
    game.server.bagChanged(game.role, 0);
    game.play(500);
    expect(drinks()).toBe(true);
});

it('lets what is picked up fly onto the bag’s button', () => {
    const { container } = ItemEffects.Instance;
    ItemEffects.Instance.add3({ x: 100, y: 100 });
    const [thing] = container.children;
    game.until(() => !container.children.length);
    expect(thing && bar.btn_bag.isAt(thing.x, thing.y)).toBe(true);
});

it('lists targets above the button for it, and leaves all others free', () => {
    game.travel(...MEADOW);
    bar.grp_mubiao.visible = true; // as at a higher level
    click(bar.btn_mubiao);
    const list = uim.getUI(UIType.KillRoleAlert) ?? expect.fail('There is no list');
    expect(list.y + list.height).toBeLessThanOrEqual(bar.btn_mubiao.toStage().y);
    bar.grp_up.visible = true;
    click(bar.btn_upgrade); // what it lists stands in the same place
    expect(uim.getUI(UIType.KillRoleAlert)).toBeUndefined();
    bar.stronger.showUpgradeBtnsFlag = true;
    click(bar.btn_mubiao);
    expect(bar.stronger.showUpgradeBtnsFlag).toBe(false);
    uim.hide(UIType.KillRoleAlert);
});

it('ends talks and the news of an event with Escape', () => {
    const talks = () => baseLayer.getLayerByUIType(UILayer.npcDialogs).children;
    NpcDialogManager.Instance.showTips(4, cm.npc[ALCHEMIST]);
    expect(talks()).toHaveLength(1);
    press('Escape');
    expect(talks()).toEqual([]);
    for (const [uiType, data] of [
        [UIType.TaskPanelCtrl],
        [UIType.ActivityAdvanceCtrl, new UIData(Object.values(cm.dailyActivityTime)[0])],
    ] as const) {
        uim.show(uiType, data);
        expect(uim.getUI(uiType)).toBeDefined();
        press('Escape');
        expect(uim.getUI(uiType)).toBeUndefined();
    }
    expect(gd.union.closeActivityAvce).toBe(true); // or it would come again at once
});

it("keeps the open list of the player's own buffs true, and free of others' cool-downs", () => {
    game.travel(...MEADOW);
    const [wolf] = Object.values(emIns.getAllMonster());
    const [own, other] = [game.role.lid, Number(wolf?.uid)].map(Long.createLongFromNumber);
    const [resting, special] = [4711, 1];
    cm.buff[resting] = { ...row('buff'), cdShow: 1 };
    click((uim.getUI(UIType.HomeUIUpCtrl) as HomeUIUpCtrl).btn_state);
    const list = uim.getUI(UIType.H5BuffInfoDialog) as H5BuffInfoDialog;
    const cooldown = { buffId: resting, bid: own, endTime: 0, buffCdEndTime: 9, param: '' };
    const shown = (
        [
            [70002, { ...cooldown, lid: other }],
            [70002, { ...cooldown, lid: own }],
            [70008, { buffId: special, cdEndTime: own }],
            [70004, []],
        ] as const
    ).map(([id, data]) => {
        game.server.world.send(game.role, id, data as never);
        game.play(200);
        return list.listData.flatMap(({ buffId = 0 }) => (buffId > 0 ? [buffId] : []));
    });
    expect(shown).toEqual([[], [resting], [special], []]);
});
