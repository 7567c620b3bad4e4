/*
 * Draws the player's level, experience, health and mana into a bar that the caller supplies,
 * reading the numbers from the shared game data and from the own fighter. `init` prepares the two
 * globes and adds the layer for flying experience, `refresh` draws everything at once, and
 * `update` turns a piece of news into one redraw through the `DRAWS` table. Redraws are requested
 * with this object as their owner, so `close` can drop them together. The experience tip stands
 * apart and works out its own percentage.
 */
import { CommonUtils } from '#core/CommonUtils';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { late } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { getCol } from '#core/text/getCol';
import { BitmapLabel } from '#kit/BitmapLabel';
import type { Group } from '#kit/Group';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import { removeTweens } from '#platform/tween';
import { forgetRedraws, redraw } from '#ui/life/redraws';
import type { UIBase } from '#ui/UIBase';
import { registry } from '#world/ai/registry';
import type { Globe } from '../widgets/Globe';
import { ExpFlight } from './ExpFlight';

const FILLING = 500;
const TEXT_TIP = 0;
const TIP = { from: 3, depth: 1, outsideWidth: 200, colour: 46 };

interface VitalParts extends UIBase {
    hpGro: Globe;
    mpGro: Globe;
    lab_lv: Label;
    img_exp: Image;
}

/** The player's level, experience, health and mana. */
export class Vitals {
    readonly bitl_exp = new BitmapLabel();
    protected readonly expGro = new ExpFlight();

    /** `expBar`: the group to which gained experience flies; `fullWidth`: of the bar in it; `glitter`: pictures on the edges of health and mana. */
    constructor(
        protected readonly bar: VitalParts,
        private readonly expBar: () => Group,
        private readonly fullWidth: number,
        private readonly glitter: readonly string[] = [],
    ) {}

    init(): void {
        this.bar.hpGro.fill('y_h_hp', this.glitter[0]);
        this.bar.mpGro.fill('y_h_mp', this.glitter[1]);
        this.bar.addChild(this.expGro);
    }

    refresh(): void {
        this.updateExp();
        this.updateLv();
        this.updateHp();
        this.updateInter();
    }

    /**
     * Gained experience starts the flight only; the bar itself moves on `expChanged`, which has
     * its own entry in `DRAWS`. News without an entry redraws nothing.
     */
    update(...[id]: NotifArgs): void {
        if (id === Notif.expGained) this.expGro.playExpMpvie(this.expBar());
        const draw = DRAWS[id];
        if (draw) redraw(this, this[draw]);
    }

    updateLv(): void {
        const { lv } = gd.zhuansheng;
        const { level } = gd.player;
        this.bar.lab_lv.text = lv > 0 ? Lang.get('{0}转{1}级', lv, level) : Lang.get('{0}级', level);
    }

    refreshLevel(): void {
        this.updateLv();
        this.updateExp();
    }

    updateExp(): void {
        const [current, needed] = [gd.player.exp.toNumber(), gd.player.upgrade.toNumber()];
        // Rounded to whole hundredths and capped at 1: 3 of 1000 gives 0, 500 of 2000 gives 0.25,
        // 1500 of 1000 gives 1.
        const ratio = Math.min(1, Math.round((current / needed) * 100) / 100);
        const { img_exp } = this.bar;
        removeTweens(img_exp); // the gain before must not end last
        // 0 / 0 is NaN, which passes through the rounding and the cap. Some experience with
        // nothing needed gives Infinity instead, which the cap turns into a full bar.
        if (Number.isNaN(ratio)) {
            this.bitl_exp.text = '0.00b';
            img_exp.width = 0;
            return;
        }
        this.bitl_exp.text = CommonUtils.getExpPercentText(ratio);
        // Zero is set at once, so a new level starts empty instead of gliding backwards.
        if (ratio === 0) img_exp.width = 0;
        else this.bar.tween<{ width: number }>(img_exp).to({ width: this.fullWidth * ratio }, FILLING);
    }

    /** The balls follow the blows, not the news of them. */
    updateHp(): void {
        const fighter = registry.own?.fighterObject;
        if (fighter) this.bar.hpGro.show(fighter.delayhp, fighter.maxHp);
    }

    /** Who has no inner power sees a full ball. */
    updateInter(): void {
        // The defaults turn an absent fighter or field into 0, which is drawn as 1 of 1. Without
        // an own player the globe keeps what it showed.
        const { delayInner = 0, maxInner = 0 } = registry.own?.fighterObject ?? {};
        if (registry.own) this.bar.mpGro.show(maxInner ? delayInner : 1, maxInner || 1);
    }

    close(): void {
        forgetRedraws(this);
    }

    /** Tells how much experience the next level needs. */
    showExpTip(x: number, y: number): void {
        const { exp, upgrade, level } = gd.player;
        const needed = upgrade.toNumber();
        if (!needed) return;
        // Capped at 99, unlike the bar: 1990 of 2000 rounds to 100 but reads 99%.
        const percent = Math.min(99, Math.round((exp.toNumber() / needed) * 100));
        const lines = [`等级:${level}级${percent}%`, `当前经验:${exp}`, `升级经验:${upgrade}`, '激情泡点,获得经验'];
        const text = Html.str(lines.map(line => Lang.get(line)).join('<br>'), getCol(TIP.colour));
        late.TipsManager.showTips(TEXT_TIP, text, TIP.from, x, y, TIP.depth, TIP.outsideWidth);
    }

    closeTip(): void {
        late.TipsManager.closeTip();
    }
}

/**
 * Picks the public methods that can be called without arguments, so a wrong name in `DRAWS` does
 * not compile and `showExpTip`, which needs a place, cannot get in.
 */
type Draw = { [Name in keyof Vitals]: Vitals[Name] extends () => void ? Name : never }[keyof Vitals];
/** News -> what it draws anew. */
const DRAWS: Partial<Record<number, Draw>> = {
    [Notif.expChanged]: 'updateExp',
    [Notif.rebirthChanged]: 'updateLv',
    [Notif.levelChanged]: 'updateLv',
    [Notif.baseInfoChanged]: 'refreshLevel',
    [Notif.ownHpChanged]: 'updateHp',
    [Notif.ownInnerForceChanged]: 'updateInter',
};
