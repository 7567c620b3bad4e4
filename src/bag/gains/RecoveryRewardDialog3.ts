import { GridFactory } from '#core/GridFactory';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ITEM } from '#core/tables/item';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { Long } from '#net/messages/Long';
import { PopUpBase } from '#ui/PopUpBase';

const SECONDS = 5;

/** One prize, of the first "item#count" that it is opened with. It closes by itself. */
export class RecoveryRewardDialog3 extends skinned(PopUpBase, 'RecoveryRewardDialog3Skin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.closeUI, this.img_close);
    }

    override refr(): void {
        super.refr();
        const prizes = this.opd.data as readonly string[] | undefined;
        if (!prizes) return this.closeUI();
        const cell = GridFactory.createItemGridVo(readNumbers(prizes[0] ?? '')[0] ?? 0, Long.Zero, 1);
        this.list_reward.items = [cell];
        this.txt_name.text = cell.config?.[ITEM.name] ?? '';
        this.txt_name.color = Logic.getCol(cell.config?.[ITEM.nameStyle] ?? 0);
        let left = SECONDS;
        const tell = (): void => {
            this.txt_time.text = `(${left}${Lang.get(')后自动关闭')}`;
        };
        tell();
        this.every(1000, () => {
            left--;
            tell();
            if (left <= 0) this.closeUI();
        });
    }
}
