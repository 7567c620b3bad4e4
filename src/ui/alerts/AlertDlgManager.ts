import { leaveTextField } from '#platform/input';
import { WebView } from '#platform/web-view';
import type { AlertDialog } from './AlertDialog';

/** Knows the alerts that are open. Older ones wait unseen while one that covers everything asks for its answer. */
export class AlertDlgManager {
    static readonly ins = new AlertDlgManager();
    private readonly open = new Set<AlertDialog>();

    /** Takes in a new one, under which nobody goes on writing: the device's text field would lie over it. */
    creat(alert: AlertDialog): void {
        leaveTextField();
        this.open.add(alert);
        this.arrange();
    }

    closed(alert: AlertDialog): void {
        this.open.delete(alert);
        this.arrange();
    }

    get all(): readonly AlertDialog[] {
        return [...this.open];
    }

    /** The one that the player sees before all others. */
    get top(): AlertDialog | undefined {
        const place = (alert: AlertDialog): number => alert.parent?.getChildIndex(alert) ?? -1;
        return this.all.filter(({ visible }) => visible).sort((a, b) => place(b) - place(a))[0];
    }

    /** Closes all without an answer. */
    destroy(): void {
        for (const alert of this.all) alert.preDis();
    }

    private arrange(): void {
        const covering = this.all.map(({ model }) => model).lastIndexOf(true);
        for (const [index, alert] of this.all.entries()) alert.visible = index >= covering;
        WebView.hideAll(this.open.size > 0);
    }
}
