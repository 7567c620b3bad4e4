import { Capability } from '#core/Capability';
import { FilterUtil } from '#core/FilterUtil';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { ResUrl } from '#core/ResUrl';
import { js_gameVars } from '#core/settings';
import { readCost } from '#core/text/lists';
import { Vars } from '#core/Vars';
import { skinned } from '#kit/skins/skinned';
import { UserModel } from '#net/messages/groups/UserModel';
import { qrTexture } from '#platform/qr';
import { UIBase } from '#ui/UIBase';
import { showPageOver } from './showPageOver';

/** Setting: from when on the codes are shown, and what logging in on a phone brings. */
const TERMS = 13901;
const CODE = 184;
/** Resources of pictures that the operator chooses. */
const PICTURES = 48;
const STATE = { odd: 0, ready: 1, taken: 2 } as const;

/** Codes that lead to the phone's app, and the reward for coming back with it. */
export class TerminalPage extends skinned(UIBase, 'TerminalPageSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.claim, this.btn_get);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player);
        const terms = globalText(TERMS).split('|');
        const reward = terms.pop() ?? ''; // what stands before it may be several conditions, one of which is enough
        this.list_reward.items = readCost(reward).map(({ id, count }) => GridFactory.createItemGridVo(id, null, count));
        this.showCodes(terms.join('|'));
        this.updateState();
    }

    override update(id: number): void {
        if (id === Notif.terminalRewardChanged) this.redraw(this.updateState);
    }

    private showCodes(condition: string): void {
        const row = gd.activity.getSuperDataByQuDao(Vars.$channel ?? 0);
        const isOpen = Logic.checkCondition(condition);
        const { apperwei, apperweiUrl } = js_gameVars;
        this.txt_android.text = this.txt_ios.text = isOpen ? '' : Logic.getConditionShow(condition);
        this.grp_android.visible = row !== null && (!isOpen || Boolean(apperwei || apperweiUrl || row.add));
        this.grp_ios.visible = row !== null && (!isOpen || row.ios !== '');
        this.grp_none.visible = !this.grp_android.visible && !this.grp_ios.visible;
        this.txt_head.visible = !this.grp_none.visible;
        if (!row || !isOpen) return;
        if (apperwei) this.img_android.texture = qrTexture(String(apperwei), CODE);
        else if (apperweiUrl) this.hold(showPageOver(String(apperweiUrl), this.img_android));
        else if (row.add) this.img_android.source = ResUrl.url(row.add, PICTURES);
        if (row.ios) this.img_ios.source = ResUrl.url(row.ios, PICTURES);
    }

    private updateState(): void {
        const { sdState } = gd.player;
        const isTaken = sdState === STATE.taken;
        this.btn_get.label = Lang.get(isTaken ? '已领取' : '领取奖励');
        this.btn_get.filters = isTaken ? [FilterUtil.FILTER_GRAY] : null;
        this.updateHint(this.btn_get, Capability.mobileUI && sdState === STATE.ready);
    }

    private claim(): void {
        const { sdState } = gd.player;
        if (!Capability.mobileUI) ncm.err(Lang.get('扫码下载,登录领取丰厚奖励!'));
        else if (sdState === STATE.ready) UserModel.ins().send20();
        else ncm.err(Lang.get(sdState === STATE.taken ? '已领取!' : '状态异常,请联系客服!'));
    }
}
