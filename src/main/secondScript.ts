import { CallBack3 } from '#core/CallBack3';
import { Lang } from '#core/Lang';
import { late } from '#core/late';
import { clock, type Timer } from '#platform/clock';
import { host } from '#platform/host';
import { PATIENCE } from '#platform/inTime';
import { log } from '#platform/log';
import { classes, nameOf } from './classes';

interface Waiter {
    run(): void;
    giveUp(): void;
}

/** Only names: this brings no code. */
const NAMES = new Set(
    Object.keys(
        import.meta.glob([
            '../{character,store,boss,activity,growth,social,crossserver}/**/*.ts',
            '../hud/{map,settings,skills}/**/*.ts',
            '../task/{guide,hunts}/**/*.ts',
            '../bag/{artifacts,boxes,counts,gifts,recycling,warehouse}/**/*.ts',
            '!../**/*.{test,scene,bench}.ts',
            '!../**/test*.ts',
        ]),
    ).map(nameOf),
);
const PAUSES = [0, 1000, 3000];

/** Loads `windows.ts` after the first map, or as soon as somebody needs one of its classes. */
class SecondScript {
    isHere = false;
    private isLoading = false;
    private readonly waiting = new Set<Waiter>();
    private patience: Timer | null = null;

    isComing(name: string): boolean {
        return !this.isHere && !(name in classes) && NAMES.has(name);
    }

    whenComplete(run: () => void, giveUp: () => void): void {
        this.waiting.add({ run, giveUp });
        this.patience ??= clock.after(PATIENCE, () => this.answer());
        void this.load();
    }

    async load(): Promise<void> {
        if (this.isLoading) return;
        this.isLoading = true;
        for (const pause of PAUSES) {
            if (this.isHere) break;
            if (pause) await new Promise<void>(resolve => clock.after(pause, resolve));
            try {
                await import('./windows');
                this.isHere = true;
            } catch (error) {
                log.error(error);
            }
        }
        this.isLoading = false;
        this.answer();
    }

    /** Whoever waits goes on, or learns that he can't; it may still come later. */
    private answer(): void {
        clock.cancel(this.patience);
        this.patience = null;
        const waiting = [...this.waiting];
        this.waiting.clear();
        for (const { run, giveUp } of waiting) {
            if (this.isHere) run();
            else giveUp();
        }
        if (waiting.length && !this.isHere) this.offerReload();
    }

    /** Some browsers don't ask twice for a script that failed. */
    private offerReload(): void {
        const reload = new CallBack3((answer: number) => late.AlertDialog.isAgreed(answer) && host.reload());
        late.AlertDialog.showAlert(
            Lang.get('窗口加载失败，请检查网络后刷新游戏'),
            Lang.get('提示'),
            [Lang.get('取 消'), Lang.get('刷新游戏')],
            reload,
        );
    }
}

export const secondScript = new SecondScript();
