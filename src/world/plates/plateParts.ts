import type { Container } from '#platform/display';

/** A control that a feature draws on name plates. */
interface PlatePart {
    readonly view: Container;
    dispose(): void;
}

/** The badge of a platform's members. */
export interface VipBadge extends PlatePart {
    setdata(isMember: boolean, level: number, yearPay: boolean, luxury: boolean): void;
    showIcon(picture: string): void;
}

/** How far a stronghold is taken. */
export interface CaptureBar extends PlatePart {
    setProgress(progress: number, target: number): void;
}

/** Classes of features by name; the entry fills it in. */
export interface PlateParts {
    BlueVipComponent?: new () => VipBadge;
    Kf5v5ProgressBar?: new () => CaptureBar;
}

export const plateParts: PlateParts = {};

export const providePlateParts = ({ BlueVipComponent, Kf5v5ProgressBar }: PlateParts): void =>
    void Object.assign(plateParts, { BlueVipComponent, Kf5v5ProgressBar });
