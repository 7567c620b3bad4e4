/*
 * Plays through the leader's change of a confirmed roster in a watched scene: change, agree, hear
 * of the guild, sign up, agree. The check is that a guild notification, which redraws the whole
 * page, does not end the editing, and that signing up does.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { receive } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { AlertDialog } from '#ui/alerts/AlertDialog';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import { watchScene } from '../../../../tests/harness/scene';
import type { DianFengBaoMingView } from './DianFengBaoMingView';

const scene = await watchScene('LianSaiPop');
const roster = [1, 2, 3, 4].map(id => Long.from(id));
/**
 * Confirmed and edited lists are the same ids in the same order, which is what makes the view
 * treat the roster as confirmed.
 */
const CONFIRMED = {
    qualifications: true,
    participants: roster,
    preParticipants: roster,
    changeParticipantsTime: 0,
    rank: 0,
    acquireQualificationCertificate: true,
    lastBuyTime: 0,
    taoTaiType: 0,
    haiXuanJinJi: 0,
    season: 3,
};

it('lets the leader change a confirmed roster until he signs up again, whatever he hears of his guild', async () => {
    await scene.show('roster');
    receive(281005, CONFIRMED);
    scene.frame();
    const { page } = uim.getUI(UIType.LianSaiPop) as unknown as { page: DianFengBaoMingView };
    const agree = (): unknown[] => {
        const [question] = [...AlertDlgManager.ins.all];
        if (!(question instanceof AlertDialog)) throw new Error('Nothing was asked');
        return scene.tap(question.btn_agree)[0];
    };
    // The pair is the change button, then the invitation: [true, false] is a confirmed roster,
    // [false, true] one being edited.
    const canInvite = (): boolean[] => [page.btn_change.visible, page.btn_yaoqing.visible];
    expect(canInvite()).toEqual([true, false]);
    scene.tap(page.btn_change);
    agree();
    gd.union.sendNotif(Notif.guildInfoChanged); // the window with the members asks for it
    scene.frame();
    expect(canInvite()).toEqual([false, true]);
    scene.tap(page.btn_baoming);
    expect(agree()).toEqual([[281006]]);
    // The same data as at the start: the change button returns because the sign-up has cleared the
    // editing flag, not because the lists differ.
    receive(281005, CONFIRMED);
    scene.frame();
    expect(canInvite()).toEqual([true, false]);
});
