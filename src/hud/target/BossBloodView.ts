/*
 * Fills the monster's bar from its config and live fighter object, and keeps it current through
 * notifications. `setselect` is the way in: it stops the timers of the former monster, lets the
 * base class draw head and buffs, then adds the buffs from the config. Two timers may run, one for
 * the recovery countdown and one for a guild boss's hit points; both end when another entity is
 * selected or the bar closes.
 */
import { BoxUtil } from '#core/BoxUtil';
import type { Entity } from '#core/contracts/types';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { areMasked, strangerName } from '#core/logic/strangers';
import { Notif, type NotifArgs } from '#core/Notif';
import { MapClass } from '#core/registries/MapClass';
import { UIType } from '#core/registries/UIType';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { MonsterObject } from '#world/entities/objects/MonsterObject';
import { BloodView } from './BloodView';
import { BUFFINO_FROM } from './BUFFINO_FROM';

/** Creatures that have names of their own. */
const NAMED = 6;
/** Maps whose bosses belong to a guild, which knows what they have left. */
const GUILD_BOSS: readonly number[] = [MapClass.stagedGuildBoss, MapClass.guildBoss];
const REMINDER_ABOVE_EDGE = 260;

/** The bar of a monster that the player has selected: level, hit points, buffs, owner and what it may leave behind. */
export class BossBloodView extends skinned(BloodView, 'BossBloodViewSkin') {
    protected override readonly origin = BUFFINO_FROM.MONSTER;
    /**
     * Both fields hold the function that stops the running timer.
     */
    private timekey1: (() => void) | null = null;
    private unionBossTime: (() => void) | null = null;

    /**
     * Null for an entity whose fighter is no monster; `setHeadiInfo` then leaves the bar as it
     * was.
     */
    private get monster(): MonsterObject | null {
        return this.fighter instanceof MonsterObject ? this.fighter : null;
    }

    override myCreated(): void {
        super.myCreated();
        this.item_list.itemRenderer = BagEquipRender;
        Object.assign(this.txt_name, { rest: 500, travel: 4000 });
        for (const cover of this.txt_name.children.slice(1)) cover.visible = false; // until a name is too long
        this.addAutoEventListener(() => this.onLook(), this.img_look);
        this.addAutoEventListener(() => this.initBuffDetails(), this.buffGro);
        this.addAutoEventListener(() => this.initBuffDetails(this.buffGrp), this.buffGrp);
        // Keeps a click on the drops from going on to the elements around the list.
        this.addAutoEventListener(event => event.stop(), this.item_list);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.arpgInst);
    }

    override update(...[id, data]: NotifArgs): void {
        // Buff messages come for other entities too, so they are matched by uid.
        const isOurs = (entity: Entity | undefined): boolean => entity?.uid === this.headentity?.uid;
        if (!this.headentity) return;
        if (id === Notif.targetOwnerChanged) this.setowner();
        else if (id === Notif.headInfoStale) this.redraw(this.setHeadiInfo);
        else if (id === Notif.buffAdded && isOurs(data.entity)) this.addBuff(data.id);
        else if (id === Notif.buffRemoved && isOurs(data.entity)) this.removeBuff(data.id);
    }

    override onResize(_width: number, height: number): void {
        this.remind_grp.y = height - this.remind_grp.height - REMINDER_ABOVE_EDGE;
    }

    override closed(): void {
        super.closed();
        uim.hide(UIType.BuffSmallTips);
        this.headentity = null;
        this.stopTimers();
    }

    override setselect(entity: Entity | null): void {
        // Selecting the same monster again keeps its timers running.
        if (entity?.uid !== this.headentity?.uid) this.stopTimers();
        this.item_grp.visible = false;
        super.setselect(entity);
        this.initBuff2();
    }

    override setHeadiInfo(): void {
        const { monster } = this;
        if (!monster) return;
        const { config } = monster;
        this.txt_name.text = config.type === NAMED ? monster.name : config.name;
        this.txt_lv.text = `lv${config.showLevel}`;
        this.img_look.visible = Boolean(config.bossDrop);
        this.showHp();
        this.remind();
        this.setowner();
    }

    /** Buffs that the monster always has. */
    initBuff2(): void {
        // Emptied first, since selecting again would otherwise double the icons.
        this.buffGrp.disposeChildren();
        // These icons get no id and so stay out of `blists`: `removeBuff` cannot take them away.
        // Zeros are skipped.
        for (const buffId of readNumbers(this.monster?.config.buff ?? ''))
            if (buffId) this.addIcon({ buffId }, undefined, this.buffGrp);
    }

    /** On guild maps the bar follows what the guild knows, each second, until nothing is left. */
    protected override showHp(): void {
        const mapClass = gd.map.config?.cls ?? 0;
        if (!GUILD_BOSS.includes(mapClass)) return super.showHp();
        // The guild's figure replaces `delayhp` for the bar's width and percentage only; the base
        // class still notes `delayhp` as shown, so its redraw check comes to rest.
        const hp = gd.union.getUnionBossTrueHp(this.monster?.maxHp ?? 0, mapClass);
        super.showHp(hp);
        // The timer calls this very method, so `??=` is what keeps each tick from starting another
        // one.
        if (hp > 0) this.unionBossTime ??= this.every(1000, () => this.showHp());
        else this.unionBossTime?.();
    }

    protected override percent(part: number): number {
        // Rounded up, so that a monster with 0.4% left shows 1% and not 0% while it lives.
        return Math.ceil(part * 100);
    }

    /** Whose the monster is, and with it what it leaves. */
    private setowner(): void {
        const owner = this.monster?.ownerName ?? '';
        // Strangers' names are masked where the rules ask for it, but never the player's own; an
        // empty owner stays empty and hides the line.
        const name = owner && owner !== gd.player.roleName && areMasked() ? strangerName() : owner;
        this.txt_owner.visible = name !== '';
        this.txt_owner.text = Lang.get('归属：{0}', name);
        // The buffs move down to make room for the owner's line.
        this.grp_buffs.y = name ? 74 : 50;
    }

    /** A monster that is left alone becomes whole again: says when. */
    private remind(): void {
        const { nextRecoverHpTime = 0, config } = this.monster ?? {};
        // The second number of `fightRec` limits how early the reminder shows. With 15 there, 10
        // seconds left show it and 20 do not; a missing number counts as 0 and hides it.
        const span = readNumbers(config?.fightRec ?? '')[1] ?? 0;
        const left = nextRecoverHpTime - Math.floor(DateUtil.serverNow() / 1000);
        this.remind_grp.visible = left > 0 && left <= span;
        if (this.remind_grp.visible) this.setRenewInfo(nextRecoverHpTime);
    }

    private setRenewInfo(endTime: number): void {
        // `remind` runs at each refresh of the head, so the former countdown must end before a new
        // one writes to the same label.
        this.timekey1?.();
        this.timekey1 = this.countDown(
            endTime,
            left => {
                this.txt_remind.text = Lang.get('{0}秒后恢复生命', left);
            },
            () => {
                this.remind_grp.visible = false;
                this.timekey1 = null;
            },
        );
    }

    /** Shows or hides what the monster may leave behind. */
    private onLook(): void {
        this.item_grp.visible = !this.item_grp.visible;
        // Read anew at each click, so the list fits the monster selected now.
        this.item_list.items = BoxUtil.getItemOrBox(this.monster?.config.bossDrop ?? '');
    }

    private stopTimers(): void {
        this.timekey1?.();
        this.unionBossTime?.();
        this.timekey1 = this.unionBossTime = null;
    }
}
