/** Short notices, errors and countdowns over the game. */
export interface NoticeManagerContract {
    err(text: string, colour?: number): void;
    count(text: string): void;
    showAnnounce5(text: string, colour?: number): void;
    mouseErr(text: string): void;
    showAnnouce(text: string): void;
    showAnnounce3(text: string): void;
    showSpecialAnnouce(text: string): void;
    show(texts: string[], colour?: number): void;
    showBiqiTime(endTime: number): void;
    hideBiqiTime(): void;
    showkfyjTime(): void;
    hidekfyjTime(): void;
    init(): void;
    showEquipSuitUp(up: boolean): void;
    setNoticeVisible(visible: boolean): void;
    makeRoom(): void;
    showImage(image: string, y: number): number;
    hideImage(id: number): void;
    onResize(width: number, height: number): void;
}
