/*
 * Shows how far a recipe's blessing has filled, which box waits at the end and how many more tries
 * it takes. The owner calls initInfo with a recipe; the panel draws what gd.bag knows and asks for
 * the current state, and news of the same recipe redraws it. A tap on the box turns its
 * description on or off and sends the claim.
 */
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif, type NotifArgs } from '#core/Notif';
import { ResKind, ResUrl } from '#core/ResUrl';
import { ITEM } from '#core/tables/item';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { CompoundModel } from '#net/messages/groups/CompoundModel';
import { UIBase } from '#ui/UIBase';

/** The box that a recipe promises after enough tries. */
export class CompoundBaoDi extends skinned(UIBase, 'CompoundBaoDiSkin') {
    private recipeId = 0;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.claim, this.gp_box);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
    }

    override update(...[id, data]: NotifArgs): void {
        // News of other recipes comes through the same bag and is ignored.
        if (id === Notif.blessingsChanged && data.configId === this.recipeId) this.updateInfo(data);
    }

    /** Asks how near the box of a recipe is; until the answer it shows what is known. */
    initInfo(recipeId: number): void {
        // Set before the request, since update compares the answer with it.
        this.recipeId = recipeId;
        this.updateInfo({ configId: recipeId, blessProgress: gd.bag.getBless(recipeId) ?? 0 });
        CompoundModel.ins().send14(recipeId);
    }

    showDescription(isShown: boolean): void {
        this.gp_desc.visible = isShown;
    }

    private updateInfo({ configId, blessProgress }: In<31015>): void {
        // A recipe without a row here promises no box, and the panel stays as it is.
        const row = cm.compound2[configId];
        if (!row) return;
        this.showDescription(false);
        const { boxreward, keytext, bless, timesreward } = row;
        const box = cm.item[readCost(boxreward)[0]?.id ?? 0];
        this.txt_name.text = box?.[ITEM.name] ?? '';
        this.txt_desc.runs = Html.toEle(keytext);
        this.img_box.source = box ? ResUrl.url(box[ITEM.icon], ResKind.item) : '';
        // Progress of 30 out of 120 gives 25; beyond the goal the bar stays at 100, while the text
        // below shows the full number.
        this.bar.value = (100 * Math.min(blessProgress, bless)) / bless;
        this.txt_bless.text = `${Lang.get('祝福值：')}${blessProgress}/${bless}`;
        // With a goal of 100, progress of 40 and 10 for each try, 6 are left; an overfull blessing
        // gives 0.
        const left = Math.max(0, bless - blessProgress) / timesreward;
        this.txt_times.text = `${Lang.get('继续合成')}${left}${Lang.get('次可领取')}`;
        this.updateHint(this.gp_box, bless <= blessProgress);
    }

    /** Tells what the box is for, and takes it if it is earned. */
    private claim(): void {
        this.showDescription(!this.gp_desc.visible);
        CompoundModel.ins().send13(this.recipeId);
    }
}
