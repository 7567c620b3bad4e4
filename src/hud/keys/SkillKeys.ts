import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Setting } from '#core/registries/Setting';
import type { Group } from '#kit/Group';
import type { Image } from '#kit/Image';
import { clock } from '#platform/clock';
import type { UIBase } from '#ui/UIBase';
import { ArpgFirstPlayerAI } from '#world/ai/ArpgFirstPlayerAI';
import { registry } from '#world/ai/registry';
import { fillEmptyKeys } from './fillEmptyKeys';
import { H5Shortcutkey } from './H5Shortcutkey';
import { H5ShortcutkeyLarge } from './H5ShortcutkeyLarge';
import type { KeyPad } from './KeyPad';
import { KEY_PLACES } from './places';

const HALF_KEY = 36;
const GREEN = 65280;
const FLASH = { time: 20, alpha: 0.6 };
const GROWN = 1.4;

/** The bar around the keys. */
interface Bar extends UIBase {
    pad_keys: KeyPad;
    grp_skills: Group;
    grp_skillBtn0: Group;
    img_m: Image;
    img_p: Image;
}

/** The nine keys of the touch screen. */
export class SkillKeys {
    /** Key index -> key. */
    skillBtnsDic = new Map<number, H5Shortcutkey>();

    constructor(private readonly bar: Bar) {}

    init(): void {
        const { pad_keys, img_p, img_m } = this.bar;
        pad_keys.swiped = isDown => this.btn0End(isDown);
        pad_keys.signs = [img_p, img_m];
    }

    initSkillBtns(): void {
        const { pad_keys, grp_skills, grp_skillBtn0 } = this.bar;
        const { mSkillHandKeyStartIndex: first, mSkillHandCount: count } = gd.player;
        for (const key of pad_keys.keys.splice(0)) key.dispose();
        this.skillBtnsDic.clear();
        for (let index = first; index < first + count; index++) {
            const key = index === first ? new H5ShortcutkeyLarge(grp_skillBtn0) : new H5Shortcutkey(grp_skills);
            this.skillBtnsDic.set(index, key.initSize());
            pad_keys.keys.push(key);
        }
        gd.player.isfirstHandyKey = false;
        this.changeSkillBtnsPos();
        this.updateSkillInfo();
        const [large, ...ring] = Object.values(gd.player.mSkillHandDic);
        fillEmptyKeys(ring, large ? [large.param] : []);
    }

    /** The keys have other skills or items. Of the empty ones the first is seen: that is room enough. */
    updateSkillInfo(): void {
        let isFirst = true;
        for (const [index, key] of this.skillBtnsDic) {
            const record = gd.player.mSkillHandDic[index];
            if (!record) continue;
            key.setInfo(record);
            key.showEmpty(isFirst);
            if (!record.param) isFirst = false;
        }
    }

    changeSkillBtnsPos(): void {
        const { pad_keys, grp_skills } = this.bar;
        const isLong = gd.player.getSetState(Setting.skillWheel) === true;
        const places = KEY_PLACES[isLong ? 'long' : 'closed'];
        places.forEach(([x, y], at) => {
            const key = this.skillBtnsDic.get(gd.player.mSkillHandKeyStartIndex + 1 + at);
            if (key) Object.assign(key, { x: x + HALF_KEY, y: y + HALF_KEY });
        });
        pad_keys.ring = isLong ? grp_skills : null;
        grp_skills.rotation = 0;
        for (const key of this.skillBtnsDic.values()) key.updateByChangePos();
        pad_keys.showReachable();
    }

    /** A skill has been cast, or an item used. */
    updatekeycd(id: number): void {
        for (const key of this.skillBtnsDic.values()) {
            if (key.skillId === id) key.startOwnCD();
            else if (key.skillId) key.startShareCD();
        }
    }

    /** The keys come back: what was cast meanwhile still rests. */
    showRests(): void {
        for (const key of this.skillBtnsDic.values())
            if ((gd.skill.skillCDs[key.skillId] ?? 0) > clock.now) key.startOwnCD();
    }

    showKeySelectEff(name: string): void {
        this.keyNamed(name)?.showSelectEff();
    }

    hideKeySelectEff(name: string): void {
        this.keyNamed(name)?.hideSelectEff();
    }

    /** A finger was drawn over the large key: down for the next monster, up for the next player. */
    btn0End(isDown: boolean): void {
        const { own } = registry;
        const ai = own?._entityAI;
        if (!own || !(ai instanceof ArpgFirstPlayerAI)) return;
        const target = isDown ? ai.tabSelectMonster() : ai.tabSelectPlayer();
        if (target) ai.attackTarget(target);
        else {
            ncm.err(Lang.get(isDown ? '当前没有可攻击目标！！！' : '当前没有可攻击玩家！！！'));
            own._entityInfo?.addEclipse(FLASH.time, GREEN, FLASH.alpha, true);
        }
        const [icon, name] = isDown ? [this.bar.img_m, 'mosnter'] : [this.bar.img_p, 'person'];
        icon.source = `icon_attack_${name}2`;
        this.bar
            .tween<Image>(icon)
            .to({ scaleX: GROWN, scaleY: GROWN }, 100)
            .to({ scaleX: 1, scaleY: 1 }, 100)
            .call(() => {
                icon.source = `icon_attack_${name}1`;
            });
    }

    private keyNamed(name: string): H5Shortcutkey | undefined {
        return [...this.skillBtnsDic.values()].find(key => key.name === name);
    }
}
