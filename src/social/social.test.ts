import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import type { List } from '#kit/lists/List';
import { receive } from '#main/gallery';
import { blankAnswer } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../tests/harness/scene';
import type { FriendPop_hy } from './friends/FriendPop_hy';
import type { FriendPop_ss } from './friends/FriendPop_ss';
import type { Email } from './mail/Email';
import { onLinkHandler } from './mail/mailLinks';
import type { RankPanel } from './ranking/RankPanel';
import type { TeamPop_zd } from './team/TeamPop_zd';

const id = Long.createLongFromNumber;
const window = await watchScene('FriendPop');
const ranking = await watchScene('RankPop');
const page = <P>(): P => (uim.getUI(UIType.FriendPop) as PopCommon).page as P;

const mail = (key: number, items = '') => ({
    id: key,
    type: 1,
    state: 1,
    time: key,
    title: `T${key}`,
    senderName: '',
    content: '',
    items,
});

it.each([
    { count: 94, style: 4007 },
    { count: 95, style: 4004 },
    { count: 100, style: 4012 },
])('warns by the colour when $count mails are there', async ({ count, style }) => {
    await window.show('no mail');
    receive(
        36002,
        Array.from({ length: count }, (_, at) => mail(at + 1)),
    );
    window.frame();
    const shown = page<Email>().txt_count.runs?.find(({ text }) => text === `${count}/100`);
    expect(shown?.color).toBe(getCol(style));
});

it('adds up what counts together, and keeps the chosen mail in sight', async () => {
    await window.show('no mail');
    receive(36002, [mail(1, '41#5&20#3&499#7&2001#2'), mail(2), mail(3)]);
    window.frame();
    const { txt_money0, txt_money1, list_item, list_mail } = page<Email>();
    const cell = (list_mail as List).getCell(2); // the newest comes first
    if (cell) window.tap(cell);
    expect([txt_money0.text, txt_money1.text, list_item.items.length]).toEqual(['8', '7', 1]);
    receive(36007, 3);
    window.frame();
    expect(page<Email>().email?.title).toBe('T1');
    receive(36007, 1);
    window.frame();
    expect(page<Email>().email?.title).toBe('T2');
});

it('begins each mail at its top, and leaves the one that is read where it is', async () => {
    await window.show('no mail');
    const long = [1, 2].map(key => ({ ...mail(key), content: '军'.repeat(900) }));
    receive(36002, long);
    window.frame();
    const { scr_content, list_mail } = page<Email>();
    scr_content.scrollTo({ y: 90 });
    receive(36002, long);
    window.frame();
    const before = scr_content.scrollY;
    const cell = (list_mail as List).getCell(1);
    if (cell) window.tap(cell);
    expect([before, scr_content.scrollY]).toEqual([90, 0]);
});

it('says when no mail has anything left to take', async () => {
    await window.show('no mail');
    const taken = { state: 2 };
    const manual = { ...mail(4, '2001#2'), type: 2 };
    receive(36002, [mail(1, '2001#2'), mail(2), { ...mail(3, '2001#2'), ...taken }, manual]);
    window.frame();
    expect(window.tap(page<Email>().btn_getAll)[0]).toEqual([[36005, [id(4), id(1)]]]);
    receive(36004, { ...mail(1, '2001#2'), ...taken });
    receive(36004, { ...manual, ...taken });
    expect(window.tap(page<Email>().btn_getAll)).toEqual([[], ['没有可领取的邮件']]);
});

it('reads only the mail that it shows, which stays open as it goes down in the list', async () => {
    await window.show('no mail');
    const unread = [1, 2, 3].map(key => ({ ...mail(key), state: 0 }));
    receive(36002, unread);
    window.frame();
    receive(36002, [unread[0] ?? null, unread[1] ?? null, { ...mail(3), state: 2 }]);
    window.frame();
    expect([window.sent, page<Email>().email?.title]).toEqual([[[36003, Long.createLongFromNumber(3)]], 'T3']);
});

it.each([
    { link: 'item|1|5|123456789012', sends: [[13016, Long.createFromStr('123456789012'), 5]] },
    { link: 'deliver|1', sends: [[72001, 1]] },
    { link: 'deliver|1|4711', sends: [[72001, 1]], npc: 4711 },
    { link: 'deliver||4711', sends: [] },
])('follows the link "$link"', async ({ link, sends, npc = 0 }) => {
    await window.show('no mail');
    gd.arpgInst.seek();
    onLinkHandler(link, { x: 0, y: 0 });
    expect([window.sent, gd.arpgInst.findNPCid]).toEqual([sends, npc]);
});

it('stays where the player has scrolled to when a friend comes or goes, and begins other lists at the top', async () => {
    await window.show('friends');
    const friend = (uid: number, offline = 0) => ({ uid, name: `F${uid}`, level: 1, career: 1, sex: 1, offline });
    const friendList = Array.from({ length: 40 }, (_, at) => friend(at + 2));
    receive(100001, { friendList, zuijinList: [], choudiList: [], hmdList: friendList, applyList: [] });
    window.frame();
    const { scr, btn_hmd } = page<FriendPop_hy>();
    scr.scrollTo({ y: 300 });
    receive(100005, { type: 1, removed: false, friend: friend(5, 1000) });
    window.frame();
    const before = scr.scrollY;
    window.tap(btn_hmd);
    expect([before, scr.scrollY]).toEqual([300, 0]);
});

it('counts those whom the player does not hear, and adds somebody by name', async () => {
    await window.show('friends');
    const { btn_hmd, txt_count, btn_add } = page<FriendPop_hy>();
    window.tap(btn_hmd);
    expect([txt_count.text, btn_add.label]).toEqual(['黑名单：0/100', '加入黑名单']);
    window.tap(btn_add);
    const search = uim.getUI(UIType.FriendPop_ss) as FriendPop_ss;
    expect(window.tap(search.btn_sure)).toEqual([[], ['请输入内容']]);
    search.txt_input.write('吕奉先');
    expect(window.tap(search.btn_sure)[0]).toEqual([[100004, 4, Long.Zero, '吕奉先']]);
});

it('takes in those of the own guild who wait, and nobody when that is switched off', async () => {
    await window.show('team');
    gd.union.unionName = '桃园义社';
    const applicant = (rid: number, unionName: string) => ({
        basicPlayerBean: { rid, name: '', level: 1, career: 1, sex: 1, unionName },
    });
    receive(101011, [applicant(7, '西凉铁骑'), applicant(8, '桃园义社')]);
    const { cbox_union } = page<TeamPop_zd>();
    expect(window.tap(cbox_union)[0]).toEqual([
        [8023, 1239, 1, 2, 1, -1],
        [101007, 1, id(8)],
    ]);
    cbox_union.selected = true;
    expect(window.tap(cbox_union)[0]).toEqual([[8023, 1239, 0, 2, 0, -1]]);
    gd.union.unionName = '';
    receive(101011, [applicant(9, '')]);
    cbox_union.selected = false;
    expect(window.tap(cbox_union)[0]).toEqual([[8023, 1239, 1, 2, 1, -1]]); // having no guild is not the same guild
});

it('numbers those of a career by themselves', async () => {
    await ranking.show('levels');
    const panel = (uim.getUI(UIType.RankPop) as PopCommon).page as RankPanel;
    const mage = () => panel.grp_careers.children[2] ?? panel;
    const [warrior] = panel.list_rank.items.source;
    ranking.tap(panel.grp_career);
    const asked = ranking.tap(mage())[0];
    const shown = panel.list_rank.items.source as { name: string; nPaiming: number }[];
    expect(shown[0]).toMatchObject({ name: '关云长', nPaiming: 1 });
    expect([panel.txt_own.text, asked]).toEqual(['我的排名：未上榜', [[6006, id(2)]]]);
    receive(26002, { rankDataBean: [warrior as never] });
    ranking.frame();
    expect([panel.btn_role.visible, panel.grp_none.visible]).toEqual([false, true]); // no mage is left to look at
});

it('shows what a chosen player wears, also when all about him was asked for at once', async () => {
    await ranking.show('levels');
    const panel = (uim.getUI(UIType.RankPop) as PopCommon).page as RankPanel;
    const [, second] = panel.list_rank.cells;
    expect([ranking.tap(second ?? panel)[0], ranking.tap(panel.btn_role)[0]]).toEqual([
        [[6006, id(2)]],
        [[6006, id(2)]],
    ]);
    const { page } = panel;
    receive(6007, { ...blankAnswer(6007), career: 2, sex: 1 });
    expect(panel.page).not.toBe(page);
});
