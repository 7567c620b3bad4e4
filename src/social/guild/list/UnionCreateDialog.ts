/*
 * Gathers the name, the entry mode and the least level of a new guild and sends them in one
 * request. The name is typed, or, if js_gameVars.disableUnionNameInput is set, asked for with
 * btn_random and delivered by a notification to update. The chosen level lives in limitLevel until
 * found reads it.
 */
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { js_gameVars } from '#core/settings';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { UnionModel } from '#net/messages/groups/UnionModel';
import { UserModel } from '#net/messages/groups/UserModel';
import { PopUpBase } from '#ui/PopUpBase';
import { UnionCreateRenderer } from './UnionCreateRenderer';

const PRICE = 3;
const INK = 175;
const PROMPTS = { typed: '请输入行会名称', random: '请随机行会名称' };
const ALWAYS = 1;

/** Founds a guild. */
export class UnionCreateDialog extends skinned(PopUpBase, 'UnionCreateDialogSkin') {
    /** The least level of new members. */
    private limitLevel = 1;

    override createBlackRect(): void {
        this.addShade();
    }

    override myCreated(): void {
        super.myCreated();
        const isRandom = Boolean(js_gameVars.disableUnionNameInput);
        this.textinput.enabled = !isRandom;
        this.textinput.prompt = Lang.get(isRandom ? PROMPTS.random : PROMPTS.typed);
        this.textinput.label.color = getCol(INK);
        this.btn_random.visible = isRandom;
        this.list_cost.itemRenderer = UnionCreateRenderer;
        this.addAutoEventListener(() => UserModel.ins().send102(), this.btn_random);
        this.addAutoEventListener(this.found, this.btn_create);
        this.addAutoEventListener(this.showLevelGrp, this.grp_limit);
        // onChoose returns the function that ends the subscription, and hold takes charge of it.
        this.hold(this.grp_changeLevel.onChoose(level => this.setLevel(level)));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.union);
        this.cbox_auto.selected = true;
        this.grp_changeLevel.visible = false;
        // Goes through setLevel so that the field and its text return to 1 together.
        this.setLevel(1);
        this.showCost();
    }

    override update(id: number, data?: unknown): void {
        // The colours of the costs depend on what the bag holds, so they are drawn again when it
        // changes.
        if (id === Notif.bagChanged) this.redraw(this.showCost);
        else if (id === Notif.randomGuildName) this.textinput.text = String(data);
    }

    private showCost(): void {
        this.list_cost.items = readCost(globalText(PRICE));
    }

    private setLevel(level: number): void {
        this.limitLevel = level;
        this.txt_limit.text = `${level}${Lang.get('级')}`;
    }

    private showLevelGrp(): void {
        this.grp_changeLevel.visible = !this.grp_changeLevel.visible;
    }

    private found(): void {
        // Trimmed first, so a name of nothing but blanks counts as empty.
        const name = this.textinput.text.trim();
        if (!name) return ncm.err(Lang.get('名字为空'));
        if (name === PROMPTS.typed) return ncm.err(Lang.get(PROMPTS.typed));
        // The checkbox becomes 1 or 0; GuildRow offers to join at once where autoEnter is 1.
        const isOpen = Number(this.cbox_auto.selected);
        // Stored before the request leaves, so the pair is in place when the answer comes.
        gd.union.doReqSetInfo = [isOpen, this.limitLevel];
        UnionModel.ins().send4(name, ALWAYS, isOpen, this.limitLevel);
        // The dialog is open at this point, so the toggle closes it, without waiting for an
        // answer.
        uim.showOrHide(this.uiType);
    }
}
