import { log } from '#platform/log';

type Send = (...args: (number | boolean | string)[]) => void;
type Requests<N extends string> = { ins(): Record<N, Send> };

const requests = <N extends string>(model: string, ...names: N[]): Requests<N> => {
    const sends = Object.fromEntries(
        names.map(name => [name, () => log.once(`${model}.${name}`, `${model}.${name} is missing`)]),
    ) as Record<N, Send>;
    return { ins: () => sends };
};

export const DeliverModel = requests('DeliverModel', 'send1');
export const DreamLandModel = requests('DreamLandModel', 'send2');
export const DuplicateModel = requests('DuplicateModel', 'send2');
export const PlayModel = requests('PlayModel', 'send3');
export const PlatformModel = requests('PlatformModel', 'send9');
export const RoleModel = requests('RoleModel', 'send23');
