/*
 * Tests the revive dialog and the target window by opening them on a test screen, tapping and
 * letting time pass. The game state they read is replaced by plain objects, and outgoing revive
 * requests are caught in one shared array. That array is emptied by die, so each opened dialog
 * starts with nothing sent.
 */
import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { emIns, uim } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { UILayer } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { decodeRequest } from '#net/messages/catalogue';
import { wire } from '#net/messages/wire';
import { openViews } from '../../../tests/harness/views';
import { NoticeWearEquipView } from '../slots/NoticeWearEquipView';
import { AlertReliveDialog, type ReliveRecord } from './AlertReliveDialog';
import { KillRoleAlert } from './KillRoleAlert';

const [RELIVE, TARGETS] = [992, 228];
const screen = await openViews({ AlertReliveDialog, KillRoleAlert });
const sent: number[] = [];
// Other requests are dropped, so the expectations see nothing but the revive choices: 1 for home,
// 2 for on the spot.
wire.send = (id, bytes) => void (id === 67025 && sent.push(...decodeRequest(67025, bytes)));
cm.tipsBox[74] = row('tipsBox', { text: '你被{0}击败了！', buttons: '回城复活#原地复活' });
// A count of 30 just covers the price 2#30 and falls one short of 2#31, which the first test uses.
Object.assign(gd.bag, { getCount: () => 30 });

const die = (record: Partial<ReliveRecord>): AlertReliveDialog => {
    sent.length = 0;
    const data = { id: 74, param: ['【吕布】'], times: 0, cost: '2#30', ...record };
    return uim.show(RELIVE, new UIData(data)) as AlertReliveDialog;
};

it('revives at home for nothing, or on the spot for its price', () => {
    const dialog = die({ param: ['<u>吕布</u>'] });
    // The markup in the name must come out as plain characters, which shows that the parameter is
    // escaped before the text is parsed.
    expect(dialog.txt_decs.text).toBe('你被<u>吕布</u>击败了！'); // as its player wrote it
    screen.tapOn(dialog.btn_cancel);
    screen.tapOn(dialog.btn_cancel); // the answer is still on its way
    // The first tap blocks the dialog's children for 2000 ms, so the second tap sends nothing;
    // after this wait the other button works again.
    screen.frame(2000);
    screen.tapOn(dialog.btn_agree);
    expect(sent).toEqual([1, 2]);
    screen.tapOn(die({ cost: '2#31' }).btn_agree);
    expect(sent).toEqual([]);
});

it.each([
    { record: { times: 7, autoForce: true }, text: '7秒后自动复活', sends: [1] },
    { record: { times: 7 }, text: '7秒后可复活', sends: [] },
])('waits: $text', ({ record, text, sends }) => {
    const dialog = die(record);
    // The home button is disabled during the countdown, so this tap must send nothing.
    screen.tapOn(dialog.btn_cancel);
    expect([dialog.txt_overtime.text, sent]).toEqual([text, []]);
    // Eight seconds go one past the countdown of 7, so its end has surely been handled.
    for (let second = 0; second < 8; second++) screen.frame(1000);
    expect([sent, dialog.btn_cancel.enabled]).toEqual([sends, true]);
});

it('lists the six strongest monsters, the nearest first, and keeps who was chosen', () => {
    const monster = (uid: string, level: number, gridX: number, isDead = false) => ({
        fighterObject: {
            uid,
            name: uid,
            monsterid: 1,
            config: { level },
            gridX,
            gridY: 0,
            isDead,
            maxHp: 1,
            truehp: 1,
        },
    });
    // With the crowd below there are eight monsters. The dead one is left out despite level 99,
    // and of the seven living ones the farthest of level 5, at 9, falls off the list of six.
    const all = [monster('far', 5, 9), monster('near', 5, 1), monster('strong', 9, 50), monster('dead', 99, 0, true)];
    const crowd = [2, 3, 4, 5].map(x => monster(`at ${x}`, 5, x));
    Object.assign(emIns, {
        firstPlayer: { gridX: 0, gridY: 0 },
        getAllMonster: () => Object.fromEntries([...all, ...crowd].map(one => [one.fighterObject.uid, one])),
        getAllPlayer: () => ({}),
    });
    gd.player.killMonsterSet = true;
    const picker = uim.show(TARGETS) as KillRoleAlert;
    const uids = (): unknown[] => picker.list.items.source.map(one => Reflect.get(one as object, 'uid'));
    expect(uids()).toEqual(['strong', 'near', 'at 2', 'at 3', 'at 4', 'at 5']);
    screen.frame();
    // Cell 2 holds 'at 2', behind 'strong' and 'near'.
    screen.tapOn(picker.list.cells[2] ?? picker);
    // The chosen monster moves to distance 0 and so passes 'near' at distance 1. The next refresh
    // must move the selection with it, from index 2 to 1.
    Object.assign(crowd[0]?.fighterObject ?? {}, { gridX: 0 });
    screen.frame(1000);
    expect([uids().slice(0, 3), picker.list.selectedIndex]).toEqual([['strong', 'at 2', 'near'], 1]);
    uim.hide(TARGETS);
});

it('makes room for an offer of new gear', () => {
    const picker = uim.show(TARGETS, new UIData({ point: { x: 1000, y: 300 } })) as KillRoleAlert;
    const right = (): number => picker.x + picker.width;
    expect(right()).toBe(1030);
    const offer = Object.assign(new NoticeWearEquipView(), { x: 982 });
    baseLayer.getLayerByUIType(UILayer.offers).addChild(offer);
    // The position is worked out again by the refresh that runs each second, so the offer takes
    // effect after this wait.
    screen.frame(1000);
    expect(right()).toBe(982);
    // The offer is removed from its layer here, as a target window opened later would still make
    // room for it.
    offer.dispose();
    uim.hide(TARGETS);
});
