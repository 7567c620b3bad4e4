/*
 * Tracks a guild's escorted cart: its name, state, owner and health, and a button that walks to it
 * or goes along with it. The refresh asks the server for the escort info and meanwhile draws from
 * gd.union and the cart in view. Notices then redraw the state, the result or the health, while a
 * changed cart brings its own health numbers as the notice's data. The state texts all pass
 * through one method, so the state and the owner are written together.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { emIns, ncm } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { UnionModel } from '#net/messages/groups/UnionModel';
import { UIBase } from '#ui/UIBase';
import { cartInView, showHealth } from './ownCart';

const RULES = 2893;
/**
 * Distance in grid cells beyond which the player walks to the cart first.
 */
const FAR = 10;

interface Cart {
    hp: number;
    maxHp: number;
}

/** Follows the treasure that the guild escorts. */
export class H5HomeUnionYaBiao extends skinned(UIBase, 'H5HomeUnionYaBiaoSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addHelp(this.btn_help, RULES);
        this.addAutoEventListener(this.follow, this.btn_auto);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.yabiao, gd.arpgInst, gd.union);
        UnionModel.ins().send135(); // answered by 23134
        this.showState();
        this.showBlood();
    }

    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.guildEscortInfo) this.redraw(this.showState);
        else if (id === Notif.guildEscortResult) this.redraw(this.showResult);
        else if (id === Notif.ownCartInView || id === Notif.escortHpChanged) this.redraw(this.showBlood);
        else if (id === Notif.guildCartChanged) this.showCart(data as Cart);
    }

    private get treasure() {
        const rows = Object.values(cm.unionYaBiao);
        // Of the rows whose condition is met, the last in table order wins. None met gives
        // undefined, and callers then show an empty name.
        return rows.filter(({ condition1 }) => Logic.checkCondition(condition1)).pop();
    }

    private showState(): void {
        const { unionYaBiaoInfo: info, unionInfo } = gd.union;
        const known = info ? cm.unionYaBiao[info.cfgId] : undefined;
        this.txt_name.text = (known ?? this.treasure)?.name ?? '';
        // Both the info and its table row are needed; otherwise the escort counts as not summoned
        // and the name comes from the row the conditions allow.
        if (info && known) this.say(info.arrive === 1 ? '已护送' : '护送中', TextStyle.good, unionInfo?.unionName);
        else this.say('未召唤', TextStyle.bad);
    }

    /**
     * The default stands in for undefined alone. A player without a guild name gets the word for
     * none, while the empty string passed by showResult stays empty.
     */
    private say(state: string, style: number, owner = Lang.get('无')): void {
        this.txt_state.runs = [{ text: Lang.get('当前状态：') }, { text: Lang.get(state), color: getCol(style) }];
        this.txt_union.text = `${Lang.get('行会所属：')}${owner}`;
    }

    private showResult(): void {
        const { unionYaBiaoResult: result, unionList } = gd.union;
        // A robber's id that is not zero takes precedence over the escorting guild. Without a
        // result the owner is undefined, and no guild is found.
        const owner = result?.robEscortUnionId.isZero() ? result.escortUnionId : result?.robEscortUnionId;
        const guild = unionList.find(one => one && owner?.equals(one.unionId));
        if (result) this.txt_name.text = cm.unionYaBiao[result.cfgId]?.name ?? '';
        this.say('已结束', TextStyle.bad, guild?.unionName ?? '');
    }

    private showCart({ hp, maxHp }: Cart): void {
        showHealth(this.img_hp, this.txt_hp, hp, maxHp);
        this.txt_name.text = this.treasure?.name ?? '';
        this.say('护送中', TextStyle.good, gd.union.unionInfo?.unionName);
    }

    private showBlood(): void {
        const cart = cartInView();
        if (cart) showHealth(this.img_hp, this.txt_hp, cart.delayhp, cart.maxHp);
    }

    /** Goes to the cart, or with it if it is near. */
    private follow(): void {
        const { union, yabiao, map } = gd;
        const known = union.biaoCheAllEntityInfo[union.unionInfo?.unionId.toString() ?? '']?.monster;
        // The cart listed for the player's guild comes first; if it is absent or has a zero lid,
        // the separately stored cart is used.
        const cart = known && !known.lid.isZero() ? known : union.biaoCheEntityInfo2;
        if (!cart || cart.lid.isZero()) return ncm.err(Lang.get('未开启帝陵至宝护送!'));
        const own = emIns.firstPlayer;
        // The flag is written before getFarWay is asked, and just for the guild's listed cart. An
        // offset of 6 and 8 cells is a distance of exactly 10 and still near; 7 and 8 give about
        // 10.6 and are far. Without an own player the cart counts as far.
        if (cart === known) union._farAway = !own || Math.hypot(own.gridX - cart.x, own.gridY - cart.y) > FAR;
        yabiao.isAuto = !yabiao.getFarWay();
        // A far cart ends here with a walk to its position; escorting along needs another tap once
        // the player is near.
        if (!yabiao.isAuto) return map.gotoStagePoint(cart.x, cart.y, map.curMapId, true);
        yabiao.autoEms();
        this.showBlood();
    }
}
