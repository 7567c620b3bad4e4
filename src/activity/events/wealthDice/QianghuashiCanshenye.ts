import { cm } from '#core/cm';
import { quickGetItem } from '#core/costs/quickGetItem';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { MovieClip } from '#kit/MovieClip';
import { skinned } from '#kit/skins/skinned';
import { DailyduplicateModel } from '#net/messages/groups/DailyduplicateModel';
import { PopUpBase } from '#ui/PopUpBase';

const Guess = { small: 1, big: 4 } as const;
const [COSTS, REWARD] = [42738, 42739];
const RULES = 2650;
const HELD = TextStyle.good;
const GLOW = { path: 'resource/assets/eff/caishen/caishenEff', x: -61, y: -57 };
const THROW = { path: 'resource/assets/eff/caishen/caishentouziEff', x: -65, y: -215 };
const SHOWN = 2000;
/** A throw without an answer by then was refused. */
const PATIENCE = 3000;

/** The god of wealth throws a die: whoever guesses whether it shows much or little wins, the more the later. */
export class QianghuashiCanshenye extends skinned(PopUpBase, 'QianghuashiCanshenyeSkin') {
    private guess: number = Guess.small;
    /** A throw was asked for, and its die has not come to rest. */
    private isThrowing = false;
    private stopWaiting = (): void => {};
    /** What a right guess brings now: item "#" amount. */
    private offer = '';

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.throwDie, this.btn_chou);
        this.addAutoEventListener(() => this.choose(Guess.small), this.btn_1);
        this.addAutoEventListener(() => this.choose(Guess.big), this.btn_2);
        this.txt_des.runs = Html.toEle(cm.lang[RULES] ?? '');
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.activity, gd.bag);
        if (gd.activity.caishenyeInfo?.guessCorrect === 0) gd.activity.isChouCaishenye = false; // a new game
        this.isThrowing = false;
        this.Grop_eff.removeChildren();
        this.refreshItem();
        this.showButton();
        this.choose(this.guess);
    }

    override update(id: number): void {
        if (id === Notif.wealthDiceUpdated) this.landed();
        else if (id === Notif.bagChanged) this.redraw(this.refreshItem);
        else if (id === Notif.itemShortage) this.letThrow();
    }

    /** What a throw costs, and whether the player has it. */
    private get cost() {
        const [first = 0, few = 0, second = 0, many = 0] = readNumbers(globalText(COSTS));
        const [id, count] = this.wrong ? [second, many] : [first, few];
        return { id, count, isHeld: gd.bag.getCount(id, true) >= count };
    }

    private get wrong(): number {
        return gd.activity.caishenyeInfo?.guessInCorrect ?? 0;
    }

    private refreshItem(): void {
        const { id, count, isHeld } = this.cost;
        const price = Html.str(`${count}${nameOf(id)}`, getCol(isHeld ? HELD : TextStyle.bad));
        this.txt_2.runs = Html.toEle(Lang.get('当前掷骰子消耗') + price);
        const [item = 0, base = 0, more = 0] = readNumbers(globalText(REWARD));
        const amount = base + more * this.wrong;
        const prize = Html.str(nameOf(item), getCol(HELD));
        this.txt_1.runs = Html.toEle(Lang.get('猜中立即获得{0}个{1}', amount, prize));
        this.offer = `${item}#${amount}`;
    }

    /** The server has thrown the die. */
    private landed(): void {
        const played = this.offer;
        this.refreshItem();
        const die = gd.activity.caishenyeInfo?.currentTouZiNumber ?? 0;
        if (!this.isThrowing || !die) return this.showButton();
        this.stopWaiting();
        const isRight = (this.guess === Guess.small) === die < Guess.big;
        gd.activity.isChouCaishenye = isRight;
        this.playEff(die, () => {
            if (isRight) uim.show(UIType.QianghuashiCanshenyeResultPop, new UIData(played));
        });
    }

    private playEff(die: number, ended: () => void): void {
        this.Grop_eff.removeChildren();
        const clip = Object.assign(new MovieClip(THROW.path), { x: THROW.x, y: THROW.y });
        this.Grop_eff.addChild(clip);
        clip.play(1, () => {
            clip.dispose();
            this.effsResult.source = `Dice_Result_0${die}`;
            this.effsResult.visible = true;
            ended();
            this.later(SHOWN, () => this.letThrow());
        });
    }

    private showButton(): void {
        this.btn_chou.enabled = !this.isThrowing && !gd.activity.isChouCaishenye;
    }

    private letThrow(): void {
        this.isThrowing = false;
        this.showButton();
    }

    private throwDie(): void {
        const { id, isHeld } = this.cost;
        if (!isHeld) {
            quickGetItem(id);
            return ncm.err(Lang.get('消耗材料不足'));
        }
        this.isThrowing = true;
        this.showButton();
        this.effsResult.visible = false;
        DailyduplicateModel.ins().send8(this.guess); // answered by `wealthDiceUpdated`
        this.stopWaiting = this.later(PATIENCE, () => this.letThrow());
    }

    private choose(guess: number): void {
        if (this.isThrowing) return;
        this.guess = guess;
        for (const holder of [this.img_cai1, this.img_cai2]) holder.removeChildren();
        const glow = new MovieClip(GLOW.path);
        (guess === Guess.small ? this.img_cai1 : this.img_cai2).addChild(Object.assign(glow, { x: GLOW.x, y: GLOW.y }));
        glow.play();
    }
}

const nameOf = (item: number): string => cm.item[item]?.[ITEM.name] ?? '';
