import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import type { Observer } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { globalText } from '#core/globalValue';
import { Notif } from '#core/Notif';
import { js_gameVars } from '#core/settings';
import { readNumbers } from '#core/text/lists';
import { GuideBase } from './GuideBase';

/** Tasks whose guide starts every time. */
const ALWAYS = 188;

/** What starts a guide: its number, or a task in its state. */
type Trigger = number | { id: number; state: number } | null | undefined;

/** Leads new players through the windows, on desktops. */
export class GuideManager implements Observer {
    /** Guide -> its steps. */
    readonly guideDic: Dict<GuideBase> = {};
    /** Task, then its state -> how often its guide may still start. */
    private readonly guideCfgDic: Dict<Dict<number>> = {};
    private running: GuideBase | null = null;

    update(id: number, data?: unknown): void {
        if (id === Notif.taskGuide && this.isOurs && !js_gameVars.guide) this.trigger(data as Trigger);
    }

    /** Whether the guides of this kind of device are led from here. */
    protected get isOurs(): boolean {
        return !Capability.mobileUI;
    }

    /** Starts a guide in place of the one that runs. */
    active(guideId: number): void {
        const steps = cm.guideStepCfg[guideId];
        if (!steps) return;
        this.deleteLastlGuide();
        this.guideDic[guideId] ??= new GuideBase(steps);
        this.running = this.guideDic[guideId];
        this.running.active();
    }

    deleteLastlGuide(): void {
        this.running?.tiaoguoGuide();
        this.running = null;
    }

    private trigger(data: Trigger): void {
        if (typeof data === 'number') return this.active(data);
        const guide = data && cm.guideCfg[data.id]?.[data.state];
        if (!guide) return;
        if (!readNumbers(globalText(ALWAYS)).includes(data.id)) {
            this.guideCfgDic[data.id] ??= {};
            const left = this.guideCfgDic[data.id] ?? {};
            const count = left[data.state] ?? guide.num;
            if (count === 0) return;
            left[data.state] = count - Number(count > 0);
        }
        this.active(guide.id);
    }
}
