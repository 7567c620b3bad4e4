import { BoxUtil } from '#core/BoxUtil';
import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { quickGetItem } from '#core/costs/quickGetItem';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { late } from '#core/late';
import { ITEM } from '#core/tables/item';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { EscortModel } from '#net/messages/groups/EscortModel';
import { PopUpBase } from '#ui/PopUpBase';
import { cartsOf, escortsLeft } from './carts';

const CROSS_SERVER = 2;
const [PLAIN, MULTIPLIED] = [0, 1];
const AGAIN = { local: 63, elsewhere: 140 };
const ESCORT_MASTER = 20002;
const BASE = 1;

/** How an escort has ended. `data`: the server's record. */
export class YaBiaoResult extends skinned(PopUpBase, 'YaBiaoResultSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.claim(PLAIN), this.btn0);
        this.addAutoEventListener(this.multiply, this.btn1);
    }

    override refr(): void {
        super.refr();
        const { success } = this.result;
        const outcome = success ? 'sucess' : 'fail';
        this.img_bg.source = `bg_challenge_${outcome}`;
        this.img_result0.source = `word_challenge_${outcome}`;
        this.img_result1.source = `word_escort_${outcome}`;
        const { cart } = this;
        const main = String((success ? cart?.reward : cart?.failreward) ?? '');
        this.list_reward.items = [main, cart?.reward2 ?? ''].flatMap(reward => BoxUtil.getItemOrBox(reward));
        const [itemId = 0, count = 0] = readNumbers(cart?.rewardrate ?? '');
        this.btn1.label = `${count}${String(cm.item[itemId]?.[ITEM.name] ?? '')}${Lang.get('双倍')}`;
        this.btn1.visible = count > 0;
    }

    private get result(): In<105003> {
        return this.opd.data as In<105003>;
    }

    private get isElsewhere(): boolean {
        return this.result.type === CROSS_SERVER;
    }

    /** The cart of the run; if that isn't known, the plainest one of the player's group. */
    private get cart() {
        const known = cm.biaoche[this.result.cfgId];
        const group = cartsOf(gd.yabiao.getBiaoCheGroup(), this.isElsewhere);
        return known ?? group.filter(({ biaolv }) => biaolv === BASE).pop();
    }

    private multiply(): void {
        const [itemId = 0, count = 0] = readNumbers(this.cart?.rewardrate ?? '');
        if (gd.bag.getCount(itemId, true) < count) quickGetItem(itemId);
        else this.claim(MULTIPLIED);
    }

    private claim(kind: number): void {
        EscortModel.ins().send11(kind);
        const { isElsewhere } = this;
        this.closeUI();
        if (escortsLeft(isElsewhere) <= 0) return;
        const { AlertDialog } = late;
        const answered = (answer: number): void => {
            if (AlertDialog.isAgreed(answer)) Logic.deliverToFindNpc(ESCORT_MASTER);
        };
        AlertDialog.showAlertById(AGAIN[isElsewhere ? 'elsewhere' : 'local'], new CallBack3(answered));
    }
}
