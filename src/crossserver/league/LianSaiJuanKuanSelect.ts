import { cm } from '#core/cm';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { ITEM } from '#core/tables/item';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { LeaguebattleModel } from '#net/messages/groups/LeaguebattleModel';
import { PopUpBase } from '#ui/PopUpBase';

const UNIT = 43330;
/** More than a message can name. */
const MOST = 2 ** 31;

/** Asks how often the player gives the usual amount. */
export class LianSaiJuanKuanSelect extends skinned(PopUpBase, 'LianSaiJuanKuanSelectSkin') {
    override myCreated(): void {
        super.myCreated();
        this.txt_count.digitsOnly = true;
        this.addAutoEventListener(this.closeUI, this.btn_cancel);
        this.addAutoEventListener(this.give, this.btn_sure);
    }

    override refr(): void {
        super.refr();
        const [item = 0, count = 0] = readNumbers(globalText(UNIT));
        const name = cm.item[item]?.[ITEM.name] ?? '';
        this.txt_desc.text = Lang.get('每次捐献') + count + name + Lang.get('，请输入捐献次数');
    }

    private give(): void {
        const times = Number(this.txt_count.text);
        const amount = times * (readNumbers(globalText(UNIT))[1] ?? 0);
        if (Number.isInteger(times) && amount > 0 && amount < MOST) LeaguebattleModel.ins().send20(amount);
        this.closeUI();
    }
}
