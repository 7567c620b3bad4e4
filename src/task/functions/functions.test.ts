import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { type Row, row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import type { Group } from '#kit/Group';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import type { Scroller } from '#kit/lists/Scroller';
import { receive } from '#main/gallery';
import { decodeRequest, isRequest } from '#net/messages/catalogue';
import { wire } from '#net/messages/wire';
import { NpcDialogManager } from '#ui/npc/NpcDialogManager';
import { AudioManager } from '#ui/sound/AudioManager';
import { openScreen } from '../../../tests/harness/screen';
import type { NpcCleanRedNameDialog } from './NpcCleanRedNameDialog';
import { NpcCommonDialog } from './NpcCommonDialog';
import type { NpcNewFunction } from './NpcNewFunction';
import type { NpcTrainRoomDialog } from './NpcTrainRoomDialog';

const screen = await openScreen();
const scene = await loadScene('FunctionTalks');
const [COMMON, NEVER] = [18, '99999'];
const done: unknown[][] = [];
let place: Group | null = null;

beforeEach(async () => {
    place?.dispose();
    AudioManager.Instance.isSoundMute = true;
    place = await showScene(scene, 'words');
    NpcDialogManager.Instance.closeTip();
    wire.send = (id, bytes) => void (isRequest(id) && done.push([id, ...(decodeRequest(id, bytes) as unknown[])]));
    Object.assign(gd.kuafu, { enterInKuafu: (server: number) => done.push(['server', server]) });
    ncm.err = text => void done.push([text]);
    done.length = 0;
});

function tap(control: Control | null | undefined): void {
    screen.frame();
    const { x, y } = control?.toStage(30, 20) ?? { x: 0, y: 0 };
    screen.tap(x, y);
    screen.frame();
}

/** Opens a talk; answers it and its first line. */
function talkTo(npc: Partial<Row<'npc'>>): { talk: NpcCommonDialog; first: () => Control | null } {
    NpcDialogManager.Instance.showTips(COMMON, row('npc', { title: '某人', ...npc }));
    const talk = Reflect.get(NpcDialogManager.Instance, '_curTip');
    if (!(talk instanceof NpcCommonDialog)) throw new Error('Nobody talks');
    return { talk, first: () => talk.list_deliver.getCell(0) };
}

it.each([3, 6, 12, 13, 14, 15, 17])('talks in the usual way where a kind has no talk of its own: %i', kind => {
    NpcDialogManager.Instance.showTips(kind, row('npc', { title: '某人', depiction: '将军留步。' }));
    const talk: unknown = Reflect.get(NpcDialogManager.Instance, '_curTip');
    expect(talk instanceof NpcCommonDialog && [talk.tipsType, talk.parent !== null]).toEqual([kind, true]);
});

it('keeps long words on their paper, where they scroll, and begins the next talk at its first line', () => {
    const scrollerOf = ({ txt_desc }: NpcCommonDialog): Scroller => txt_desc.parent as Scroller;
    const scroller = scrollerOf(
        talkTo({ deliver: '1', depiction: '古战场煞气未散，进去的人多，出来的人少。'.repeat(8) }).talk,
    );
    expect(scroller.endY).toBeGreaterThan(100);
    scroller.scrollTo({ y: 80 });
    expect(scrollerOf(talkTo({ deliver: '1', depiction: '将军留步，且听老夫一言。'.repeat(20) }).talk).scrollY).toBe(0);
});

it('offers instances where the teleport of the same number is hidden, and leads by the teleport', () => {
    cm.deliver[7] = row('deliver', { id: 7, showName: '传送', showCondition: NEVER });
    cm.duplicate[7] = row('duplicate', { id: 7, showName: '副本' });
    cm.duplicate[8] = row('duplicate', { id: 8, showName: '秘境', condition: NEVER });
    const { talk, first } = talkTo({ deliver: '8#7#9' });
    expect(talk.list_deliver.items.source).toEqual([cm.duplicate[7]]);
    tap(first());
    expect([done, talk.data]).toEqual([[[72001, 7]], null]);
    delete cm.deliver[7];
    delete cm.duplicate[7];
    delete cm.duplicate[8];
});

it.each([
    { param: '101#3', does: ['server', 3] },
    { param: '101#3|55#2', does: [71002, 55] },
    { param: `101#3|55#${NEVER}`, does: ['server', 3] },
    { param: '102#4', does: [220002, 4] },
    { param: '104#5', does: ['活动未开启'] },
    { param: '999#1', does: undefined },
])('does what the button "$param" stands for, and ends the talk', ({ param, does }) => {
    const { talk, first } = talkTo({ button: '出发', param });
    tap(first());
    expect([done, talk.data]).toEqual([does ? [does] : [], null]);
});

it.each([
    { level: 3, rooms: '前院2　中庭4　内堂6' },
    { level: 4, rooms: '前院5　中庭10　内堂15' },
    { level: 50, rooms: '前院12　中庭24　内堂36' },
])('tells what the training rooms bring at level $level, and their rules', async ({ level, rooms }) => {
    place?.dispose();
    place = await showScene(scene, 'training');
    gd.player.level = level;
    const talk = Reflect.get(NpcDialogManager.Instance, '_curTip') as NpcTrainRoomDialog;
    gd.bag.sendNotif(Notif.currenciesChanged);
    expect(talk.txt_desc.text).toContain(rooms);
    tap(talk.btn2);
    expect([talk.txt_desc.text.includes(rooms), talk.btn1.data, talk.btn2.visible]).toEqual([false, '返  回', false]);
    tap(talk.btn1);
    expect([talk.txt_desc.text.includes(rooms), talk.btn2.visible]).toEqual([true, true]);
    tap(talk.btn1);
    expect(talk.data).toBeNull();
});

it.each([
    { guilt: 0, line: 0, does: [['罪恶值为0!']] },
    { guilt: 3, line: 0, does: [[28069, 1]] },
    { guilt: 0, line: 1, does: [[28069, 2]] },
    { guilt: 3, line: 2, does: [] },
])('takes a guilt of $guilt by line $line', async ({ guilt, line, does }) => {
    place?.dispose();
    place = await showScene(scene, 'guilt');
    gd.player.punishmentNum = guilt;
    const talk = Reflect.get(NpcDialogManager.Instance, '_curTip') as NpcCleanRedNameDialog;
    done.length = 0;
    screen.frame();
    tap(talk.list_deliver.getCell(line));
    expect(done).toEqual(does);
});

it('heals once in a while for nothing, and at once for money', () => {
    const open = (): NpcNewFunction => {
        uim.show(UIType.NpcNewFunction, new UIData(row('npc', { id: 1, button: '疗伤|立即疗伤' })));
        return uim.getUI(UIType.NpcNewFunction) as NpcNewFunction;
    };
    const healer = open();
    receive(110003, 42);
    done.length = 0;
    tap(healer.btn_g);
    expect([done.splice(0), healer.inView]).toEqual([[['【提示】60秒内只能治疗一次！！！']], true]);
    tap(healer.btn_g2);
    expect([done.splice(0), healer.inView]).toEqual([[[110002, 1]], false]);
    const again = open();
    receive(110003, 0);
    done.length = 0;
    tap(again.btn_g);
    expect(done).toEqual([[110002, 0]]);
});

it.each([
    { rebirth: 0, level: 30, says: '达到1转才能护送，英雄还需多多历练后再来护送' },
    { rebirth: 1, level: 29, says: '达到30级才能护送，英雄还需多多历练后再来护送' },
    { rebirth: 1, level: 30, says: undefined },
])('gives carts from level 30 and the first rebirth on: $level, $rebirth', ({ rebirth, level, says }) => {
    const cart = row('biaoche', { reinlv: 1, level: 30 });
    Object.assign(gd.yabiao, { getBiaoCheConCfg: () => cart });
    cm.zhuansheng[1] = row('zhuansheng', { level: 1 });
    gd.zhuansheng.updateInfo(rebirth);
    gd.player.level = level;
    uim.show(UIType.NpcNewFunction, new UIData(row('npc', { id: 98, button: '护送' })));
    const window = uim.getUI(UIType.NpcNewFunction) as NpcNewFunction;
    tap(window.btn_g);
    expect([done[0]?.[0], window.inView, Boolean(uim.getUI(UIType.YaBiao))]).toEqual([says, Boolean(says), !says]);
});
