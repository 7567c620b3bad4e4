import { PopCommon } from '#ui/PopCommon';
import { AutoPatrolPanel } from './AutoPatrolPanel';

/** The paid patrol. */
export class AutoPatrolPop extends PopCommon {
    protected override readonly tabs = [{ title: '在线巡航', page: AutoPatrolPanel }];
}
