import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Group } from '#kit/Group';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { decodeRequest, isRequest } from '#net/messages/catalogue';
import { wire } from '#net/messages/wire';
import { clock } from '#platform/clock';
import { DragEventData } from '#ui/drag/DragEventData';
import { openScreen } from '../../../tests/harness/screen';
import type { HomeUIRightCtrl } from './HomeUIRightCtrl';
import type { Shortcutkey } from './Shortcutkey';

const [SKILL, ITEM] = [1, 2];
const [FIREBALL, POTION] = [12011, 2001];
const screen = await openScreen();
const scene = await loadScene('HomeUIRightCtrl');
const sent: unknown[][] = [];
wire.send = (id, bytes) => void (isRequest(id) && sent.push([id, ...(decodeRequest(id, bytes) as unknown[])]));
let place: Group | null = null;
let bar: HomeUIRightCtrl;

beforeEach(async () => {
    place?.dispose();
    place = await showScene(scene, 'two columns');
    bar = uim.getUI(UIType.HomeUIRightCtrl) as HomeUIRightCtrl;
    gd.player.attIntval = 800;
    screen.frame();
    sent.length = 0;
});

const keyAt = (index: number): Shortcutkey => bar.KeyArr[index] ?? expect.fail(`There is no key ${index}`);
const middle = (index: number): [x: number, y: number] => {
    const { x, y } = keyAt(index).view.getGlobalPosition();
    return [x, y];
};

it('rests a thing as long as its own cool-down, and the others until the next blow', () => {
    Object.assign(cm.skill[FIREBALL] ?? {}, { commonCd: 0 });
    gd.bag.itemCDs[POTION] = clock.now + 1000;
    gd.player.sendNotif(Notif.cooldownStarted, { type: ITEM, param: POTION });
    expect([keyAt(3).endcdTime - clock.now, keyAt(1).showingcd]).toEqual([1000, false]);
    keyAt(3).stopCD();
    gd.player.sendNotif(Notif.cooldownStarted, { type: SKILL, param: FIREBALL });
    expect([keyAt(3).endcdTime - clock.now, keyAt(1).endcdTime - clock.now]).toEqual([800, 800]);
});

it('uses the key that is clicked, and keeps what is let go over one', () => {
    const used: number[] = [];
    gd.player.usehandyKey = index => used.push(index);
    screen.tap(...middle(1));
    screen.tap(...middle(5)); // nothing lies there
    expect(used).toEqual([1]);
    const [x, y] = middle(8);
    const drop = new DragEventData(null, { type: ITEM, id: POTION }, 1, { x, y });
    GameEventCenter.Instance.dispatcher(GameEvent.dragReleased, drop);
    expect(sent).toEqual([[8031, 8, ITEM, POTION]]);
});

it('puts what was learnt with fingers on empty keys, and leaves others alone', () => {
    const skill = (skillId: number, level: number) => ({ skillId, level });
    const skillDic = { 10101: skill(10101, 1), [FIREBALL]: skill(FIREBALL, 2), 12041: skill(12041, 0) };
    Object.assign(gd.skill, { roleSkillObject: { skillDic, skilArr: [] } });
    uim.show(UIType.HomeUIRightCtrl);
    expect(sent).toEqual([]);
    gd.player.handyKeys = Array.from({ length: 14 }, (_, index) => ({ index, type: 0, param: 0 }));
    uim.show(UIType.HomeUIRightCtrl);
    expect(sent).toEqual([
        [8031, 0, SKILL, 10101],
        [8031, 1, SKILL, FIREBALL],
    ]);
});
