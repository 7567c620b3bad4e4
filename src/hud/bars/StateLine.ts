import { CommonUtils } from '#core/CommonUtils';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { late } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { getCol } from '#core/text/getCol';
import { BitmapLabel } from '#kit/BitmapLabel';
import type { Group } from '#kit/Group';
import type { ControlEvent } from '#kit/touch';
import { clock } from '#platform/clock';
import { forgetRedraws, redraw } from '#ui/life/redraws';
import { registry } from '#world/ai/registry';
import { ExpFlight } from './ExpFlight';
import type { H5HomeUIDownCtrl } from './H5HomeUIDownCtrl';

const SHEET = 'm_home_down_json.';
const EXP = { width: 101, time: 500 };
const TEXT_TIP = 0;
const TIP = { from: 3, depth: 1, outsideWidth: 200, colour: 46 };
const MOST_LATENCY = 999;
/** Below so many ms of latency its text has this style. */
const LATENCY = [
    [50, '79'],
    [200, '90'],
    [Number.POSITIVE_INFINITY, '82'],
] as const;
const [REVIVES, WAITS] = [4013, 4012];
/** The buff that revives is not there. */
const NONE = -1;

/** What the page measures of its connection. */
const page = globalThis as { networkData?: number; networkStr?: string };

/** The player's state: level, experience, health, mana and strength; time and connection. */
export class StateLine {
    readonly bitl_time = new BitmapLabel();
    readonly bitl_exp = new BitmapLabel();
    readonly txt_atk = new BitmapLabel();
    private readonly expGro = new ExpFlight();
    private newTimeStr = '';
    private reviveTimer: (() => void) | null = null;

    constructor(private readonly bar: H5HomeUIDownCtrl) {}

    init(): void {
        const { bar } = this;
        const place = (label: BitmapLabel, group: Group, prefix: string, letterSpacing = 0): void => {
            group.addChild(Object.assign(label, { prefix: SHEET + prefix, letterSpacing }));
        };
        place(this.bitl_time, bar.gro_time, 'y_h_bitl_');
        place(this.bitl_exp, bar.gro_exp, 'y_h_bitl_');
        place(this.txt_atk, bar.gro_atk, 'h_bitl_', -2);
        bar.hpGro.fill('y_h_hp');
        bar.mpGro.fill('y_h_mp');
        bar.addChild(this.expGro);
        bar.addAutoEventListener(event => this.onExpHandler(event), bar.grp_b0);
    }

    refresh(): void {
        this.bar.every(1000, () => this.updateImgTime());
        this.updateImgTime();
        this.updateNetWorkMs();
        this.updateExp();
        this.updateLv();
        this.updateHp();
        this.updateInter();
        this.updateAttack();
        this.updateRevive();
    }

    update(...[id]: NotifArgs): void {
        if (id === Notif.expGained) this.expGro.playExpMpvie(this.bar.grp_b1);
        const draw = DRAWS[id];
        if (draw) redraw(this, this[draw]);
    }

    /** The device's time of day, with the sun's or the moon's picture. */
    updateImgTime(): void {
        const now = new Date(clock.date);
        const text = `${now.getHours()}:${String(now.getMinutes()).padStart(2, '0')}`;
        if (text === this.newTimeStr) return;
        this.newTimeStr = text;
        this.bitl_time.text = text;
        this.bar.img_time.source = `y_h5h_t_${Math.floor(now.getHours() / 6)}`;
    }

    updateNetWorkMs(): void {
        const { mstxt, img_wifi } = this.bar;
        const isKnown = page.networkData !== undefined;
        img_wifi.visible = mstxt.visible = isKnown;
        if (!isKnown) return;
        const latency = Math.min(MOST_LATENCY, Number(page.networkData));
        page.networkData = latency;
        mstxt.text = `${latency}ms`;
        mstxt.color = getCol(LATENCY.find(([below]) => latency < below)?.[1] ?? '');
        img_wifi.source = page.networkStr === 'wifi' ? 'wifi' : 'unwifi';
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
        const ratio = Math.min(1, Math.round((current / needed) * 100) / 100);
        const { img_exp } = this.bar;
        if (Number.isNaN(ratio)) {
            this.bitl_exp.text = '0.00b';
            img_exp.width = 0;
            return;
        }
        this.bitl_exp.text = CommonUtils.getExpPercentText(ratio);
        if (ratio === 0) img_exp.width = 0;
        else this.bar.tween<{ width: number }>(img_exp).to({ width: EXP.width * ratio }, EXP.time);
    }

    /** The balls follow the blows, not the news of them. */
    updateHp(): void {
        const fighter = registry.own?.fighterObject;
        if (fighter) this.bar.hpGro.show(fighter.delayhp, fighter.maxHp);
    }

    updateInter(): void {
        const fighter = registry.own?.fighterObject;
        if (fighter) this.bar.mpGro.show(fighter.delayInner, fighter.maxInner || 100);
    }

    updateAttack(): void {
        this.txt_atk.text = gd.player.getAtk();
    }

    /** The buff that revives: it works, or has to rest. */
    updateRevive(): void {
        const { grp_revive } = this.bar;
        const { reviveBuffCd } = gd.player;
        this.reviveTimer?.();
        grp_revive.visible = reviveBuffCd !== NONE;
        if (!grp_revive.visible) return;
        if (reviveBuffCd <= DateUtil.serverNow() / 1000) this.showRevive('复活生效中', REVIVES);
        else
            this.reviveTimer = this.bar.countDown(
                reviveBuffCd,
                left => this.showRevive(Lang.get('复活CD：{0}秒', left), WAITS),
                () => this.showRevive('复活生效中', REVIVES),
            );
    }

    close(): void {
        forgetRedraws(this);
    }

    private showRevive(text: string, style: number): void {
        Object.assign(this.bar.txt_revive, { text: Lang.get(text), color: getCol(style) });
    }

    private onExpHandler({ x, y }: ControlEvent): void {
        const { exp, upgrade, level } = gd.player;
        const needed = upgrade.toNumber();
        if (!needed) return;
        const percent = Math.min(99, Math.round((exp.toNumber() / needed) * 100));
        const lines = [`等级:${level}级${percent}%`, `当前经验:${exp}`, `升级经验:${upgrade}`, '激情泡点,获得经验'];
        const text = Html.str(lines.map(line => Lang.get(line)).join('<br>'), getCol(TIP.colour));
        late.TipsManager.showTips(TEXT_TIP, text, TIP.from, x, y, TIP.depth, TIP.outsideWidth);
    }
}

type Draw = { [Name in keyof StateLine]: StateLine[Name] extends () => void ? Name : never }[keyof StateLine];
/** News -> what it draws anew. */
const DRAWS: Partial<Record<number, Draw>> = {
    [Notif.latencyChanged]: 'updateNetWorkMs',
    [Notif.expChanged]: 'updateExp',
    [Notif.rebirthChanged]: 'updateLv',
    [Notif.levelChanged]: 'updateLv',
    [Notif.baseInfoChanged]: 'refreshLevel',
    [Notif.attributesChanged]: 'updateAttack',
    [Notif.ownHpChanged]: 'updateHp',
    [Notif.ownInnerForceChanged]: 'updateInter',
    [Notif.reviveCooldownChanged]: 'updateRevive',
};
