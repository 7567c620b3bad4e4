import type { Container } from '#platform/display';

/** The badge of a platform's members. */
export interface VipBadge {
    readonly view: Container;
    setdata(isMember: boolean, level: number, yearPay: boolean, luxury: boolean): void;
    showIcon(picture: string): void;
    dispose(): void;
}

/** Classes of features that name plates show; the entry fills them in. */
export interface PlateParts {
    BlueVipComponent?: new () => VipBadge;
}

export const plateParts: PlateParts = {};

export const providePlateParts = ({ BlueVipComponent }: PlateParts): void =>
    void Object.assign(plateParts, { BlueVipComponent });
