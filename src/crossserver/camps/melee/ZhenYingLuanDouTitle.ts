/*
 * Keeps a header over the melee with the kills of both camps and the health of the monsters on
 * both sides. The table zhenYingLuanDouPoint is read on creation to fill two sides with monster
 * records and their items; from then on news of health changes these records in place and shows
 * them again. On each side either the common monsters or the boss group is visible. Score and
 * health are refreshed apart, by separate notifications, and refr does both.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import type { Group } from '#kit/Group';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { type MeleeMonster, ZhenYingLuanDouTitleItem, ZhenYingLuanDouTitleItem2 } from './ZhenYingLuanDouTitleItem';

const [COURT, LAKES] = [1, 2];
const BOSS = 2;
/**
 * Further monsters of a side are dropped, so they don't count either when it is decided whether
 * the boss comes.
 */
const MOST = 4;
/** On narrow screens it stands right of the way out and of the player's states. */
const BESIDE = 450;

/**
 * The item keeps this same monster object, so changing isDie here also stops a tap on a fallen
 * monster's name from leading there.
 */
interface Bar {
    monster: MeleeMonster;
    item: ZhenYingLuanDouTitleItem;
}

/** One side's monsters; when all of them have fallen, its boss comes. */
interface Side {
    monsters: Bar[];
    boss: Bar | null;
}

/** Over the melee: how many each camp has felled, and how its monsters stand. */
export class ZhenYingLuanDouTitle extends skinned(UIBase, 'ZhenYingLuanDouTitleSkin') {
    /** The player wants to see the monsters. */
    switchTag = true;
    private sides: readonly [Side, Side] = [
        { monsters: [], boss: null },
        { monsters: [], boss: null },
    ];

    override myCreated(): void {
        super.myCreated();
        this.initMonsters();
        this.addAutoEventListener(() => {
            if (!gd.zhenYingLuanDou.hpInfo) return;
            this.switchTag = !this.switchTag;
            this.updateMonster();
        }, this.btn_switch);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.zhenYingLuanDou);
        this.updateScore();
        this.updateMonster();
    }

    override update(id: number): void {
        if (id === Notif.meleeCountersChanged) this.redraw(this.updateScore);
        else if (id === Notif.meleeMonsterHpChanged) this.redraw(this.updateMonster);
    }

    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        // With a screen width of 1000 and a header of 400 the middle would be 300, so 450 is used;
        // at 1600 it is 600.
        this.x = Math.max(BESIDE, Math.round((width - this.width) / 2));
        this.y = 0;
    }

    private initMonsters(): void {
        const groups = [
            { monsters: this.grp_monster1, boss: this.grp_boss_1 },
            { monsters: this.grp_monster2, boss: this.grp_boss_2 },
        ];
        for (const { monsterid, type, type2, pointx, pointy } of Object.values(cm.zhenYingLuanDouPoint)) {
            // Table types count from 1, the arrays from 0; a row with another type than 1 or 2
            // finds no side and is skipped.
            const [side, group] = [this.sides[type - 1], groups[type - 1]];
            if (!side || !group) continue;
            const name = cm.getMonsterConfig(monsterid)?.name ?? '';
            const monster = { name, monsterid, isDie: false, hpPercent: 100, x: pointx, y: pointy };
            if (type2 === BOSS) {
                side.boss?.item.dispose();
                side.boss = { monster, item: addTo(group.boss, new ZhenYingLuanDouTitleItem2()) };
            } else if (side.monsters.length < MOST)
                side.monsters.push({ monster, item: addTo(group.monsters, new ZhenYingLuanDouTitleItem()) });
        }
    }

    private updateScore(): void {
        const { myCamp: camp, warInfo } = gd.zhenYingLuanDou;
        if (!camp) return;
        const { myZhenYingKillPlayer: own = 0, theyZhenYingKillPlayer: others = 0 } = warInfo ?? {};
        this.img_wo1.visible = this.img_di2.visible = camp === COURT;
        this.img_wo2.visible = this.img_di1.visible = camp === LAKES;
        const kills = (count: number): string => `(${Lang.get('击杀：')}${count})`;
        // The first label belongs to camp 1 whichever camp the player is in: with camp 2, own 5
        // and others 3 it shows 3, and the second shows 5.
        this.label_kill1.text = kills(camp === COURT ? own : others);
        this.label_kill2.text = kills(camp === COURT ? others : own);
    }

    private updateMonster(): void {
        const { hpInfo } = gd.zhenYingLuanDou;
        this.grp_panel.visible = hpInfo !== null && this.switchTag;
        if (!hpInfo) return;
        const health = new Map(hpInfo.hpList.flatMap(entry => (entry ? [[entry.key, entry.value] as const] : [])));
        const groups = [
            [this.grp_monster1, this.grp_boss_1],
            [this.grp_monster2, this.grp_boss_2],
        ] as const;
        for (const [at, { monsters, boss }] of this.sides.entries()) {
            for (const { monster } of boss ? [...monsters, boss] : monsters) {
                // A monster absent from the list counts as 0 percent and thus as fallen.
                monster.hpPercent = Math.max(0, health.get(monster.monsterid) ?? 0);
                monster.isDie = monster.hpPercent === 0;
            }
            // Also false for a side without common monsters, whose boss group is then shown at
            // once.
            const isFighting = monsters.some(({ monster }) => !monster.isDie);
            const [own, last] = groups[at] ?? [];
            if (own) own.visible = isFighting;
            if (last) last.visible = !isFighting;
            for (const { monster, item } of isFighting ? monsters : boss ? [boss] : []) item.show(monster);
        }
    }
}

const addTo = <T extends ZhenYingLuanDouTitleItem>(group: Group, item: T): T => group.addChild(item);
