/*
 * Adds attack strength, time of day, latency and the revival buff to the vitals that the base
 * class draws. `init` puts the bitmap labels into the bar's groups, and `refresh` draws everything
 * once and has the clock checked each second. After that, news goes to the base class first and
 * then through the `DRAWS` table to the one method it concerns. The revival text also runs on a
 * countdown of its own.
 */
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif, type NotifArgs } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { BitmapLabel } from '#kit/BitmapLabel';
import type { Group } from '#kit/Group';
import { clock } from '#platform/clock';
import { redraw } from '#ui/life/redraws';
import { registry } from '#world/ai/registry';
import type { H5HomeUIDownCtrl } from './H5HomeUIDownCtrl';
import { Vitals } from './Vitals';

const SHEET = 'm_home_down_json.';
const EXP_WIDTH = 101;
const MOST_LATENCY = 999;
/** Below so many ms of latency its text has this style. */
const LATENCY = [
    [50, '79'],
    [200, '90'],
    [Number.POSITIVE_INFINITY, '82'],
] as const;
const [REVIVES, WAITS] = [TextStyle.good, TextStyle.bad];
/** The buff that revives is not there. */
const NONE = -1;

/** What the page measures of its connection. */
const page = globalThis as { networkData?: number; networkStr?: string };

/** The player's state on the touch screen: also his strength, the time and the connection. */
export class StateLine extends Vitals {
    readonly bitl_time = new BitmapLabel();
    readonly txt_atk = new BitmapLabel();
    declare protected readonly bar: H5HomeUIDownCtrl;
    private newTimeStr = '';
    /**
     * Cancels the running revival countdown.
     */
    private reviveTimer: (() => void) | null = null;

    constructor(bar: H5HomeUIDownCtrl) {
        super(bar, () => bar.grp_b1, EXP_WIDTH);
    }

    override init(): void {
        super.init();
        const { bar } = this;
        const place = (label: BitmapLabel, group: Group, prefix: string, letterSpacing = 0): void => {
            group.addChild(Object.assign(label, { prefix: SHEET + prefix, letterSpacing }));
        };
        place(this.bitl_time, bar.gro_time, 'y_h_bitl_');
        // `bitl_exp` comes from the base class; here it only gets its font and place.
        place(this.bitl_exp, bar.gro_exp, 'y_h_bitl_');
        place(this.txt_atk, bar.gro_atk, 'h_bitl_', -2);
        bar.addAutoEventListener(({ x, y }) => this.showExpTip(x, y), bar.grp_b0);
    }

    override refresh(): void {
        super.refresh();
        this.bar.every(1000, () => this.updateImgTime());
        this.updateImgTime();
        this.updateNetWorkMs();
        this.updateAttack();
        this.updateRevive();
    }

    override update(...news: NotifArgs): void {
        super.update(...news);
        const draw = DRAWS[news[0]];
        if (draw) redraw(this, this[draw]);
    }

    /** Who has no inner power sees an empty ball here. */
    override updateInter(): void {
        // Before the player's own fighter exists there is nothing to measure, and the ball stays
        // as it is.
        const fighter = registry.own?.fighterObject;
        // A maximum of 0 is replaced by 100, so that the ball is filled 0 of 100.
        if (fighter) this.bar.mpGro.show(fighter.delayInner, fighter.maxInner || 100);
    }

    /** The device's time of day, with the sun's or the moon's picture. */
    updateImgTime(): void {
        const now = new Date(clock.date);
        // Only the minutes are padded: five past nine gives 9:05.
        const text = `${now.getHours()}:${String(now.getMinutes()).padStart(2, '0')}`;
        // Called each second, but text and picture are set only when the minute changes.
        if (text === this.newTimeStr) return;
        this.newTimeStr = text;
        this.bitl_time.text = text;
        // Four pictures for six hours each, numbered 0 to 3: 14:30 gives 14 / 6, rounded down to
        // 2.
        this.bar.img_time.source = `y_h5h_t_${Math.floor(now.getHours() / 6)}`;
    }

    updateNetWorkMs(): void {
        const { mstxt, img_wifi } = this.bar;
        const isKnown = page.networkData !== undefined;
        // Text and icon stay hidden until the page has measured something.
        img_wifi.visible = mstxt.visible = isKnown;
        if (!isKnown) return;
        const latency = Math.min(MOST_LATENCY, Number(page.networkData));
        // The capped value is written back to the page, so 1500 reads as 999 from then on.
        page.networkData = latency;
        mstxt.text = `${latency}ms`;
        // The first limit above the latency wins, and a limit itself belongs to the next step: 49
        // takes '79', 50 takes '90' and 200 takes '82'.
        mstxt.color = getCol(LATENCY.find(([below]) => latency < below)?.[1] ?? '');
        img_wifi.source = page.networkStr === 'wifi' ? 'wifi' : 'unwifi';
    }

    updateAttack(): void {
        this.txt_atk.text = gd.player.getAtk();
    }

    /** The buff that revives: it works, or has to rest. */
    updateRevive(): void {
        const { grp_revive } = this.bar;
        const { reviveBuffCd } = gd.player;
        // Must come before the return below, or an old countdown would go on writing to the text.
        this.reviveTimer?.();
        grp_revive.visible = reviveBuffCd !== NONE;
        if (!grp_revive.visible) return;
        // The buff's time is in seconds and the server's in milliseconds. At a server time of
        // 100000, a value of 100 already works, while 130 counts down 30 seconds first.
        if (reviveBuffCd <= DateUtil.serverNow() / 1000) this.showRevive('复活生效中', REVIVES);
        else
            this.reviveTimer = this.bar.countDown(
                reviveBuffCd,
                left => this.showRevive(Lang.get('复活CD：{0}秒', left), WAITS),
                () => this.showRevive('复活生效中', REVIVES),
            );
    }

    private showRevive(text: string, style: number): void {
        Object.assign(this.bar.txt_revive, { text: Lang.get(text), color: getCol(style) });
    }
}

/**
 * Only public methods without arguments fit, so `updateImgTime` could stand in the table but
 * `update` could not.
 */
type Draw = { [Name in keyof StateLine]: StateLine[Name] extends () => void ? Name : never }[keyof StateLine];
/** News -> what it draws anew. */
const DRAWS: Partial<Record<number, Draw>> = {
    [Notif.latencyChanged]: 'updateNetWorkMs',
    [Notif.attributesChanged]: 'updateAttack',
    [Notif.baseInfoChanged]: 'updateAttack', // each career strikes with another attribute
    [Notif.reviveCooldownChanged]: 'updateRevive',
};
