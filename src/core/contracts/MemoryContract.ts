/** Releases memory now and then. */
export interface MemoryContract {
    addWinNum(): void;
    triggerGC(): void;
}
