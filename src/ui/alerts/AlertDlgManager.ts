import type { AlertDialog } from './AlertDialog';

/** Knows the alerts that are open. */
export class AlertDlgManager {
    static readonly ins = new AlertDlgManager();
    private readonly open = new Set<AlertDialog>();

    /** Takes in a new one. */
    creat(alert: AlertDialog): void {
        this.open.add(alert);
    }

    closed(alert: AlertDialog): void {
        this.open.delete(alert);
    }

    get all(): readonly AlertDialog[] {
        return [...this.open];
    }

    /** Closes all without an answer. */
    destroy(): void {
        for (const alert of this.all) alert.preDis();
    }
}
