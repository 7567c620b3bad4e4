import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { Image } from '#kit/Image';
import { skinned } from '#kit/skins/skinned';
import { GamepvpModel } from '#net/messages/groups/GamepvpModel';
import { PopUpBase } from '#ui/PopUpBase';
import { portraitOf } from './fighters';
import { type Seeker, XiuLuoPiPeiPopItem } from './XiuLuoPiPeiPopItem';

const STATE = { none: -1, idle: 0, searching: 1, matched: 2 } as const;
const MATCHING = 1;
const READY_SECONDS = 10;
const FACES = 6;

/** Looks for opponents on the ladder; once they are found it counts down to the battle. */
export class XiuLuoPiPeiPop extends skinned(PopUpBase, 'XiuLuoPiPeiPopSkin') {
    state: number = STATE.none;
    private stopCounting = (): void => {};

    override createBlackRect(): void {
        this.addShade(false);
    }

    override myCreated(): void {
        super.myCreated();
        this.list_seeker.itemRenderer = XiuLuoPiPeiPopItem;
        this.addAutoEventListener(this.cancel, this.btn_cancel);
        this.eff_search.play();
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.honourbattle);
        this.state = STATE.none;
        this.showMatchState();
    }

    override update(id: number): void {
        const { matchState } = gd.honourbattle.wzzbCountInfo;
        if (id === Notif.ladderOpponentsFound) this.showOpponents();
        // a late "no longer searching" must not take the opponents away, a new search does
        else if (id === Notif.ladderMatchState && (this.state !== STATE.matched || matchState === MATCHING))
            this.showMatchState();
    }

    private showMatchState(): void {
        const { matchState, playerBean } = gd.honourbattle.wzzbCountInfo;
        const state = matchState === MATCHING ? STATE.searching : STATE.idle;
        this.stopCounting();
        this.grp_piPei.visible = true;
        this.grp_countDown.visible = false;
        this.grp_pipeizhong.visible = state === STATE.searching;
        if (state === this.state) return;
        this.state = state;
        const free: Seeker = { player: null, isSearching: state === STATE.searching };
        this.list_seeker.items = [{ player: playerBean, isSearching: false }, free, { ...free }];
    }

    private showOpponents(): void {
        this.state = STATE.matched;
        this.grp_piPei.visible = false;
        this.grp_countDown.visible = true;
        const { otherPlayerInfo } = gd.honourbattle;
        for (let at = 0; at < FACES; at++) {
            const fighter = otherPlayerInfo[at];
            this.part(Image, `matchedHead${at}`).source = fighter ? portraitOf(fighter) : '';
        }
        this.stopCounting();
        this.stopCounting = this.countDown(
            DateUtil.serverNow() / 1000 + READY_SECONDS,
            left => {
                this.bitLabel_countDown.text = left;
            },
            () => this.closeUI(),
        );
    }

    private cancel(): void {
        if (this.state === STATE.searching) GamepvpModel.ins().send3();
        this.closeUI();
    }
}
