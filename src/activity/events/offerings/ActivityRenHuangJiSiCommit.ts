import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';

/** What it is opened with; `callback` hears how often to hand in, 0: not at all. */
export interface HandIn {
    cfg: Row<'landopen4'>;
    callback: (count: number) => void;
}

/** Asks how often to hand something in. */
export class ActivityRenHuangJiSiCommit extends skinned(UIBase, 'ActivityRenHuangJiSiCommitSkin') {
    count = 1;
    /** What the bag pays for. */
    hasCount = 0;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.choose(this.count + 1), this.btn_add);
        this.addAutoEventListener(() => this.choose(this.count - 1), this.btn_reduce);
        this.addAutoEventListener(() => this.answer(this.count), this.btn_commit);
        this.addAutoEventListener(() => this.answer(0), this.closeBtn);
        this.hold(this.input_num.onFocus(isFocused => isFocused || this.choose(Number(this.input_num.text))));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.activity);
        this.draw();
        const { cfg } = this.opd.data as HandIn;
        this.choose(cfg.count - gd.activity.getRenHuangJiSiCount(cfg.order));
    }

    override update(id: number): void {
        if (id !== Notif.sacrificeCountsChanged && id !== Notif.bagChanged) return;
        this.draw();
        this.choose(this.count);
    }

    private draw(): void {
        const [itemId = 0, once = 1] = readNumbers((this.opd.data as HandIn).cfg.needItems);
        const has = gd.bag.getCount(itemId, true);
        this.hasCount = Math.floor(has / once);
        this.txt_has.text = Lang.get('拥有{0}  可提交{1}次', has, this.hasCount);
        this.item.data = BoxUtil.getOne(`${itemId}#${once}`);
    }

    private choose(count: number): void {
        this.count = Math.min(Math.max(1, Math.floor(count) || 0), this.hasCount);
        this.input_num.text = String(this.count);
    }

    private answer(count: number): void {
        if (count) this.choose(Number(this.input_num.text)); // it may still be written in
        (this.opd.data as HandIn).callback(count && this.count);
    }
}
