/*
 * Draws the player's head, name and money, and answers taps on the head, the buff button and the
 * recharge button. Creation sets up the money writer, the taps and the item tips; each refresh
 * binds the data and draws the basics. `update` then redraws just the part that the news concerns.
 * A subclass supplies `recharge`, the one step that differs.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { late, uim } from '#core/late';
import { mStage } from '#core/mStage';
import { Notif, type NotifArgs } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { UIData } from '#core/UIData';
import type { Button } from '#kit/Button';
import type { Group } from '#kit/Group';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import { needs } from '#kit/skins/skinned';
import type { ControlEvent } from '#kit/touch';
import { hasView } from '#ui/hasView';
import { tipOn } from '#ui/tips/hoverTips';
import { UIBase } from '#ui/UIBase';
import { BUFFINO_FROM } from '../target/BUFFINO_FROM';
import { H5BuffInfoDialog } from '../target/H5BuffInfoDialog';
import { showMoney } from '../widgets/amounts';
import { buffArr } from './ownBuffs';

/**
 * Ids of the items whose tips the two money icons show.
 */
const [INGOTS, VOUCHERS] = [20, 2];
const ITEM_TIP = 1;
const EQUIPMENT_TAB = 0;
/**
 * Any of this news may alter the player's buffs, and all of it leads to the same redraw.
 */
const BUFFS_CHANGED: readonly number[] = [
    Notif.buffListChanged,
    Notif.buffAdded,
    Notif.buffRemoved,
    Notif.cooldownBuffAdded,
    Notif.specialBuffRemoved,
    Notif.summonInfoChanged,
    Notif.divineDragonEffect,
    Notif.buffListStale,
    Notif.operatorBuffChanged,
    Notif.npcRowsStale,
    Notif.buffTimesStale,
    Notif.buffIconsStale,
];

interface Parts {
    role_head: Image;
    txt_name: Label;
    money_gro1: Group;
    money_gro2: Group;
    itemId20_icon: Image;
    itemId2_icon: Image;
    /** Lists the buffs. */
    btn_state: Button;
    btn_recharge: Button;
}

/** What both top bars show: the player's head, name and money, and the buffs. */
export abstract class TopBar extends needs<Parts>()(UIBase) {
    /** Writes how much money the player has. */
    private updateCurrency = (): void => {};

    override myCreated(): void {
        super.myCreated();
        // The writer needs the two groups, which belong to the skin, so until creation the field
        // holds a function that does nothing.
        this.updateCurrency = showMoney(this.money_gro1, this.money_gro2);
        this.addAutoEventListener(this.clickhander, this.role_head, this.btn_state, this.btn_recharge);
        this.hold(tipOn(this.itemId20_icon, event => this.showItem(INGOTS, event)));
        this.hold(tipOn(this.itemId2_icon, event => this.showItem(VOUCHERS, event)));
    }

    override refr(): void {
        super.refr();
        // The button needs both: the setting must be off and the store's window must exist.
        this.btn_recharge.visible = !js_gameVars.banshu && hasView(UIType.StorePop);
        this.bindSubject(gd.player, gd.arpgInst, gd.bag, gd.angler, gd.operData, gd.goalVipData);
        this.updateRoleBaseInfo();
        this.updateCurrency();
    }

    override update(...[id]: NotifArgs): void {
        // The first match wins, so each piece of news causes one redraw at most.
        if (id === Notif.currenciesChanged) this.redraw(this.updateCurrency);
        else if (id === Notif.headChanged) this.redraw(this.updateHead);
        else if (id === Notif.nameChanged || id === Notif.baseInfoChanged) this.redraw(this.updateRoleBaseInfo);
        else if (BUFFS_CHANGED.includes(id)) this.redraw(this.updateBuff);
    }

    override onResize(): void {
        // Starts at the stage's safe left edge instead of 0; the size it is given plays no part.
        Object.assign(this, { x: mStage.safeLeft, y: 0 });
    }

    updateRoleBaseInfo(): void {
        this.updateHead();
        this.updateName();
    }

    updateHead(): void {
        const { career, sex } = gd.player;
        // While career or sex is still 0 the picture stays empty. Career 1 and sex 2 give
        // `head_1_2`.
        this.role_head.source = career && sex ? `head_${career}_${sex}` : '';
    }

    updateName(): void {
        this.txt_name.text = gd.player.roleName;
    }

    /** The open list of the player's own buffs follows them. */
    updateBuff(): void {
        const dialog = uim.getUI(UIType.H5BuffInfoDialog);
        // The dialog also records whose buffs it lists. Without the check of `from`, a list opened
        // for somebody else would be overwritten with the player's own; a closed one is left
        // alone, as it gets fresh buffs when opened.
        if (dialog instanceof H5BuffInfoDialog && dialog.inView && dialog.from === BUFFINO_FROM.SELF)
            dialog.updateInfo(buffArr());
    }

    /** Leads to where money is paid. */
    protected abstract recharge(): void;

    private clickhander({ control }: ControlEvent): void {
        if (control === this.role_head) uim.showOrHide(UIType.RolePop, new UIData(undefined, EQUIPMENT_TAB));
        else if (control === this.btn_state)
            uim.showOrHide(UIType.H5BuffInfoDialog, new UIData(buffArr(), BUFFINO_FROM.SELF));
        else this.recharge();
    }

    private showItem(itemId: number, { x, y }: ControlEvent): void {
        const config = cm.item[itemId];
        // An id without an entry in the item table shows no tip.
        if (config) late.TipsManager.showTips(ITEM_TIP, { itemId, config }, undefined, x, y);
    }
}
