import { ResUrl } from '#core/ResUrl';
import { pictures } from '#platform/pictures';
import { DirectionType } from '../map/DirectionType';
import type { ActionClip } from './ActionClip';
import { ActionLoader, LAZY, type SheetRequester } from './ActionLoader';
import { Action } from './actions';
import { CacheManager } from './CacheManager';
import { type ModelConfig, SkinConfig } from './SkinConfig';

/** The player that a data set belongs to. */
export interface SheetOwner {
    /** How urgent its sheets are. */
    readonly priority: number;
    /** Another sheet is here: what is shown may change. */
    sheetsChanged(): void;
}

interface SheetName {
    sourceId: string;
    url: string;
}

/** Drawn directions; the other three are mirrored. */
const DRAWN = 5;
/** What a new figure will need soon. */
const SOON = [1, 3, 4];

/** The sheets of one model on one layer of an avatar; holds the one that is shown. */
export class AnimationPlayerDataSet implements SheetRequester {
    /** -1 while the shown direction is a mirrored one. */
    turn = 1;
    private clip: ActionClip | null = null;
    private letGo: (() => void) | null = null;
    private action = Number.NaN;
    private direction = Number.NaN;
    /** The sheet that is being loaded. */
    private awaited = '';
    private askedForConfig = false;
    private known: ModelConfig | null = null;
    /** By action and direction; made once, since figures turn all the time. */
    private readonly names = new Map<number, SheetName>();

    constructor(
        readonly skinType: number,
        private readonly player: SheetOwner,
        readonly model: number,
    ) {}

    get config(): ModelConfig {
        if (this.known) return this.known;
        const config = SkinConfig.getModelConfig(this.skinType, this.model);
        if (SkinConfig.ready) this.known = config;
        return config;
    }

    /** Whether there is nothing to wait for: the wanted sheet is shown or can't be had. */
    get settled(): boolean {
        return SkinConfig.ready && !this.awaited;
    }

    /** The pictures for an action and direction. Until they are loaded the last ones stay. */
    getDataAndTurn(action: number, direction: number): ActionClip | null {
        if (action !== this.action || direction !== this.direction) this.change(action, direction);
        return this.clip;
    }

    /** What the model says of an action: `show` is a scale in percent that replaces the figure's. */
    getActionCfg(action: number): { show: number } | null {
        const show = this.config.show?.[action];
        return show ? { show } : null;
    }

    /** Loads what will be needed soon, behind what is on the screen. */
    preload(): void {
        if (!SkinConfig.ready) {
            SkinConfig.load().then(() => this.preload());
            return;
        }
        const { actions, directions } = this.config;
        for (const action of SOON) {
            if (!actions.includes(action)) continue;
            for (let direction = 0; direction < directions; direction++) {
                if (!CacheManager.Instance.getClip(this.name(action, direction).url, action))
                    ActionLoader.Instance.load(this.model, action, direction, LAZY, this.skinType, null);
            }
        }
    }

    sheetLoaded(sourceId: string): void {
        if (sourceId !== this.awaited) return;
        this.change(this.action, this.direction); // at once, while the loader still holds the picture
        this.player.sheetsChanged();
    }

    /** Lets go of the pictures; the next `getDataAndTurn` takes them again. */
    dispose(): void {
        if (this.awaited) ActionLoader.Instance.cancel(this.awaited, this);
        this.letGo?.();
        this.letGo = null;
        this.clip = null;
        this.awaited = '';
        this.action = Number.NaN;
    }

    private change(action: number, direction: number): void {
        if (!SkinConfig.ready) {
            if (!this.askedForConfig) SkinConfig.load().then(() => this.player.sheetsChanged());
            this.askedForConfig = true;
            return;
        }
        this.action = action;
        this.direction = direction;
        const drawnAction = SkinConfig.drawnAction(this.config, action);
        const { drawn, turn } = mirror(drawnAction, direction, this.config.directions);
        const { sourceId, url } = this.name(drawnAction, drawn);
        const clip = CacheManager.Instance.getClip(url, drawnAction);
        if (this.awaited) ActionLoader.Instance.cancel(this.awaited, this);
        this.awaited = '';
        if (!clip && !ActionLoader.Instance.hasFailed(sourceId)) {
            this.awaited = sourceId;
            ActionLoader.Instance.load(this.model, drawnAction, drawn, this.player.priority, this.skinType, this);
            return;
        }
        const hold = clip && pictures.use(url, () => {});
        this.letGo?.();
        this.letGo = hold;
        this.clip = clip;
        this.turn = turn;
    }

    private name(action: number, direction: number): SheetName {
        const key = action * DRAWN + direction;
        let name = this.names.get(key);
        if (!name) {
            const sourceId = ResUrl.getSourceID(this.model, action, direction);
            name = { sourceId, url: ActionLoader.address(this.model, sourceId) };
            this.names.set(key, name);
        }
        return name;
    }
}

function mirror(action: number, direction: number, directions: number): { drawn: number; turn: number } {
    if (directions === 1) return { drawn: 0, turn: 1 };
    const isFrontal = action === Action.preview || direction === DirectionType.NONE;
    const faced = isFrontal ? DirectionType.DOWN : direction;
    return faced < DRAWN ? { drawn: faced, turn: 1 } : { drawn: 8 - faced, turn: -1 };
}
