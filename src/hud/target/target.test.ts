import { beforeEach, expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { Notif } from '#core/Notif';
import { MapClass } from '#core/registries/MapClass';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import type { Group } from '#kit/Group';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { Long } from '#net/messages/Long';
import type { ARpgBuffVO } from '#world/buffs/ARpgBuffVO';
import { openScreen } from '../../../tests/harness/screen';
import { target } from '../main/Hud.scene';
import type { BloodMainView } from './BloodMainView';
import { BossBloodView } from './BossBloodView';
import { BUFFINO_FROM } from './BUFFINO_FROM';
import type { H5BuffInfoDialog } from './H5BuffInfoDialog';
import { PlayerBloodView } from './PlayerBloodView';

const screen = await openScreen();
const scene = await loadScene('Hud');
const id = Long.createLongFromNumber;
let place: Group | null = null;

beforeEach(async () => {
    place?.dispose();
    place = await showScene(scene, 'quiet');
});

const select = (entity: object): void => gd.arpgInst.sendNotif(Notif.targetSelected, entity as never);
const bar = () => (uim.getUI(UIType.BloodMainView) as BloodMainView | undefined)?.children[0];

it("lets a monster's bar fall with the blow, not with the news of it", () => {
    const boss = target.boss();
    select(boss);
    const view = bar();
    if (!(view instanceof BossBloodView)) return expect.fail('There is no bar');
    const shown = (): unknown[] => {
        screen.frame();
        return [view.txt_hp.text, view.rect_hp.width];
    };
    expect(shown()).toEqual(['64%', 0.64 * 312]);
    boss.fighterObject.truehp = 250;
    expect(shown()).toEqual(['64%', 0.64 * 312]);
    boss.fighterObject.delayhp = 250;
    expect(shown()).toEqual(['25%', 78]);
});

it('keeps the bar of a boss when something without a bar is selected, and closes it when nobody is', () => {
    select(target.boss());
    const boss = bar();
    const bush = target.boss();
    Object.assign(bush.fighterObject, { config: row('monster', { type: 2 }) });
    select(bush);
    expect(bar()).toBe(boss);
    select(target.player());
    expect(bar()).toBeInstanceOf(PlayerBloodView);
    gd.arpgInst.sendNotif(Notif.targetCleared);
    expect(bar()).toBeUndefined();
});

it('names neither strangers nor whose a boss is where nobody shall be known, but for the player himself', () => {
    const { config } = gd.map;
    gd.map.config = row('map', { cls: MapClass.hellRoad });
    const names = ['张翼德', gd.player.roleName].map(ownerName => {
        const boss = target.boss();
        Object.assign(boss.fighterObject, { ownerName });
        select(boss);
        return (bar() as BossBloodView).txt_owner.text;
    });
    select(target.player());
    const { text } = (bar() as PlayerBloodView).txt_name;
    gd.map.config = config;
    expect([...names, text]).toEqual(['归属：神秘玩家', `归属：${gd.player.roleName}`, '神秘玩家']);
});

it('closes the gap that a buff leaves, around those that never end', () => {
    const player = target.player(); // one buff, and one for ever
    select(player);
    const view = bar();
    if (!(view instanceof PlayerBloodView)) return expect.fail('There is no bar');
    const places = (): number[] => view.buffGro.children.map(({ x }) => x);
    const buff = (lid: number): ARpgBuffVO => ({ buffId: 1, id: id(lid), endTime: 0 }) as ARpgBuffVO;
    player.fighterObject.arpgBuffList[5] = buff(5);
    gd.arpgInst.sendNotif(Notif.buffAdded, { entity: player as never, id: id(5) });
    expect(places()).toEqual([0, 35, 70]);
    gd.arpgInst.sendNotif(Notif.buffRemoved, { entity: player as never, id: id(1) });
    expect([places(), view.grp_btns.y]).toEqual([[0, 35], 80]);
});

it('follows the buffs in the open list, and leaves it below the window that was opened since', () => {
    const boss = target.boss();
    select(boss);
    (bar() as BossBloodView).initBuffDetails();
    const [list, bag] = [UIType.H5BuffInfoDialog, UIType.BagPop].map(type => uim.getUI(type) ?? uim.show(type));
    boss.fighterObject.arpgBuffList[5] = { buffId: 1, id: id(5), endTime: 0 } as ARpgBuffVO;
    gd.arpgInst.sendNotif(Notif.buffAdded, { entity: boss as never, id: id(5) });
    const windows = baseLayer.popLayer.children.filter(view => view === list || view === bag);
    expect([(list as H5BuffInfoDialog).listData.length, windows]).toEqual([2, [list, bag]]);
    uim.hide(UIType.BagPop);
});

it('still knows the level of the world when other buffs come and go', () => {
    const buffs = () => [{ buffId: 153 }, { buffId: 1 }];
    const dialog = uim.show(UIType.H5BuffInfoDialog, new UIData(buffs(), BUFFINO_FROM.OTHER)) as H5BuffInfoDialog;
    gd.player.sendNotif(Notif.worldLevelChanged, 60);
    dialog.updateInfo(buffs());
    expect(dialog.listData).toEqual([{ buffId: 153, param: 60 }, { buffId: 1 }]);
});

it.each([
    { whose: "the player's own buffs", from: BUFFINO_FROM.SELF, stays: true },
    { whose: 'his buffs', from: BUFFINO_FROM.OTHER, stays: false },
])('lets go of another player: the list of $whose stays open: $stays', ({ from, stays }) => {
    select(target.player());
    uim.show(UIType.H5BuffInfoDialog, new UIData([{ buffId: 1 }], from));
    gd.arpgInst.sendNotif(Notif.targetCleared);
    expect(uim.getUI(UIType.H5BuffInfoDialog) !== undefined).toBe(stays);
    uim.hide(UIType.H5BuffInfoDialog);
});
