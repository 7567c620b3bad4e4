import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import type { PlayerBean } from '#core/contracts/messages';
import type { EntityInfo as KnownInfo } from '#core/contracts/types';
import type { GameTime } from '#core/GameTime';
import { gd } from '#core/gd';
import { late } from '#core/late';
import { Vars } from '#core/Vars';
import { Eclipse } from './Eclipse';
import { EntityInfoType } from './EntityInfoType';
import { HurtNumbers } from './HurtNumbers';
import { Kf5v5ProgressBar } from './Kf5v5ProgressBar';
import { PictureSprite } from './PictureSprite';
import { PlateBase } from './PlateBase';
import { PlateTitles } from './PlateTitles';
import { plateParts, type VipBadge } from './plateParts';
import { SpeechBubble } from './SpeechBubble';

type Icon = 'rank' | 'prestige' | 'realm' | 'badge' | 'honour';

/** Channels whose badges of members look, and stand, their own way. */
const [PICTURE_BADGE, BADGE_BEHIND] = [121, 155];
/** Room for the badge of a member, and of one by the year, who has a second mark. */
const [MEMBER, YEARLY_MEMBER] = [35, 50];
const SMALL = 0.8;
/** These stand side by side over the texts. */
const RANKS = ['rank', 'prestige', 'realm'] as const;
const TO_TITLES = 20;
const SPEAKS = 5000;
const CAPTURE_Y = -110;
/** So high stand two lines of name over the bar of a capture. */
const OVER_CAPTURE = 152;
/** The slot of a title that is shown by itself, after the three that are earned. */
const SINGLE_TITLE = 3;
const KEEP = -1;
/** Where the numbers of blows start, above the bar. */
const TO_HURTS = 14;

/** The name plate of an entity: bars, lines of text, icons, titles, and what it says. */
export class EntityInfo extends PlateBase implements KnownInfo {
    private readonly icons = new Map<Icon, PictureSprite>();
    private titles: PlateTitles | null = null;
    private bubble: SpeechBubble | null = null;
    private eclipse: Eclipse | null = null;
    private vipBadge: VipBadge | null = null;
    private vipWidth = MEMBER;
    private captureBar: Kf5v5ProgressBar | null = null;

    constructor(private readonly uid = '') {
        super();
    }

    /** For every frame in which the entity is on the screen. */
    update(time: GameTime): void {
        if (this._inView) this.titles?.render(time);
    }

    setNameColor(colour: number): void {
        this.setTxtColor(EntityInfoType.NICKNAME, colour);
    }

    /** Official rank. */
    setGuanZHi(level: number, isShown = true): void {
        const title = isShown ? cm.guanzhi[level]?.title : '';
        this.setIcon('rank', title && `guanzhi_${title}`, SMALL);
    }

    /** Prestige with one of the two camps. */
    setWeiWang(camp: number, level: number): void {
        this.setIcon('prestige', cm.weiWangRank[level]?.hud.split('|')[camp - 1]);
    }

    setJingJie(realm: number): void {
        this.setIcon('realm', cm.jingjie[realm]?.icon, SMALL);
    }

    /** The titles that are worn; -1 leaves one as it is. */
    setTitle(title: number, isShown: boolean, title1 = KEEP, title2 = KEEP): void {
        [title, title1, title2].forEach((id, slot) => {
            if (!isShown) this.showTitle(slot, 0);
            else if (id !== KEEP) this.showTitle(slot, id);
        });
    }

    setTitleEff(title: number, isShown = true): void {
        this.showTitle(SINGLE_TITLE, isShown ? title : 0);
    }

    resetTitle(): void {
        this.showTitle(SINGLE_TITLE, 0);
    }

    /** The badge beside the name. */
    setHuiJi(title: number, isShown = true): void {
        const row = isShown ? cm.title[title] : undefined;
        this.setIcon('badge', row?.displaydiagram || row?.model);
    }

    /** The icon left of the honour. */
    setFhLeftIcon(source?: string | null): void {
        this.setIcon('honour', this.getText(EntityInfoType.JUNXIANNAME) ? source : null);
    }

    /** The badge of the platform's members. */
    setBlueZuan(info?: PlayerBean['bean']): void {
        this.clearBlueZuan();
        const { BlueVipComponent } = plateParts;
        const isPicture = Vars.$channel === PICTURE_BADGE;
        if (info && BlueVipComponent && (isPicture ? info.level > 0 : info.isMember)) {
            const badge = new BlueVipComponent();
            this.vipBadge = badge;
            this.vipWidth = !isPicture && info.yearPay ? YEARLY_MEMBER : MEMBER;
            this.view.addChild(badge.view);
            if (isPicture) badge.showIcon(`icon_birxa_vip_0${info.level}`);
            else badge.setdata(info.isMember, info.level, info.yearPay, info.luxury);
        }
        this.updateIconX();
    }

    clearBlueZuan(): void {
        this.vipBadge?.dispose();
        this.vipBadge = null;
    }

    /** Puts the icons to both sides of the name. */
    updateIconX(): void {
        const name = this.getText(EntityInfoType.NICKNAME);
        const half = (name?.width ?? 0) / 2;
        const y = name?.view.y ?? 0;
        const [badge, honour] = (['badge', 'honour'] as const).map(icon => this.icons.get(icon));
        const badgeX = -half - 2 - (badge?.width ?? 0);
        badge?.position.set(badgeX, y);
        const vip = this.vipBadge?.view;
        if (Vars.$channel === BADGE_BEHIND) vip?.position.set(half + 5, y);
        else vip?.position.set((badge ? badgeX - 3 : -half) - this.vipWidth, y - 6);
        const rank = this.getText(EntityInfoType.JUNXIANNAME);
        if (!honour || !rank) return;
        const rankLeft = Capability.mobileUI ? -7 * rank.text.length : -rank.width / 2;
        honour.position.set(rankLeft - 24, rank.view.y - 2);
    }

    override locateY(): void {
        super.locateY();
        this.updateIconX();
        const ranks = RANKS.flatMap(icon => this.icons.get(icon) ?? []);
        let x = -ranks.reduce((sum, { width }) => sum + width, 0) / 2;
        for (const rank of ranks) {
            rank.position.set(x, -this.top - rank.height);
            x += rank.width;
        }
        if (ranks.length) this.top += Math.max(...ranks.map(({ height }) => height));
        if (this.titles) this.titles.y = -this.top - TO_TITLES;
    }

    override setPositionX(x: number): void {
        super.setPositionX(x);
        if (this.eclipse) this.eclipse.x = x;
    }

    override setPositionY(y: number): void {
        super.setPositionY(y);
        if (this.eclipse) this.eclipse.y = y;
    }

    rolespeak(text: string | null | undefined, duration = SPEAKS, _extra?: unknown): void {
        if (!text) return;
        this.bubble ??= this.view.addChild(new SpeechBubble());
        this.bubble.talkRoleNonsense(text, duration);
        this.bubble.position.set(-Math.ceil(this.bubble.bubbleWidth / 2), -this.top - this.bubble.bubbleHeight);
    }

    /** How far a stronghold is taken; 0 hides the bar. */
    set5v5ProgressBar(progress: number, target: number): void {
        if (!this.captureBar && progress) {
            this.captureBar = Object.assign(new Kf5v5ProgressBar(), { y: CAPTURE_Y });
            this.view.addChild(this.captureBar.view);
            this.setNameY(OVER_CAPTURE);
        }
        if (!this.captureBar) return;
        this.captureBar.visible = progress > 0;
        this.captureBar.setProgress(progress, target);
    }

    /** How often a creature numbs whom it strikes. */
    setMBTitle(percent: string): void {
        this.setTexts(EntityInfoType.JUNXIANNAME, `麻痹${percent}%`, true);
    }

    /** Lets a number rise: below 0 what is lost. Without one rises `word`. */
    showBloodEffect(value: number, second: number, kind: number, word = ''): void {
        const { x, y } = this.view;
        const isOwn = this.uid === gd.player.uid.toString();
        const { hurtEffectLayer } = late.GameSceneManager.Instance;
        HurtNumbers.Instance.show(
            hurtEffectLayer,
            this.uid,
            x,
            y - this._bloodY - TO_HURTS,
            value || second || word,
            kind,
            isOwn,
        );
    }

    /** Marks the ground at its feet; a flash goes by itself after so many 1/60 s. */
    addEclipse(ticks = 0, colour = 0x00ff00, alpha = 0.6, isFlash = false): void {
        this.removeEclipse();
        this.eclipse = new Eclipse(ticks, colour, alpha, isFlash, () => this.removeEclipse());
        this.eclipse.position.copyFrom(this.feet);
        late.GameSceneManager.Instance.shadowLayer.addChild(this.eclipse);
    }

    removeEclipse(): void {
        this.eclipse?.destroy();
        this.eclipse = null;
    }

    override dispose(): void {
        this.clearBlueZuan();
        this.captureBar?.dispose();
        this.removeEclipse();
        this.bubble?.destroy();
        this.titles?.destroy();
        for (const icon of this.icons.values()) icon.destroy();
        this.icons.clear();
        this.captureBar = this.bubble = this.titles = null;
        super.dispose();
    }

    /** Without a picture there is no icon. */
    private setIcon(name: Icon, source: string | null | undefined, scale = 1): void {
        let icon = this.icons.get(name);
        if (!source && !icon) return;
        if (!source) {
            icon?.destroy();
            this.icons.delete(name);
        } else {
            if (!icon) {
                icon = this.view.addChild(new PictureSprite());
                icon.loaded = () => this.locateY();
                icon.scale.set(scale);
                this.icons.set(name, icon);
            }
            icon.source = source;
        }
        this.locateY();
    }

    private showTitle(slot: number, title: number): void {
        if (!title && !this.titles) return;
        this.titles ??= this.view.addChild(new PlateTitles());
        this.titles.show(slot, title);
        this.locateY();
    }
}
