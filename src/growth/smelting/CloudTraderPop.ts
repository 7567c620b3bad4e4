import { PopCommon } from '#ui/PopCommon';
import { CloudTraderPanel } from './CloudTraderPanel';

/** The furnace. */
export class CloudTraderPop extends PopCommon {
    protected override readonly tabs = [{ title: '熔炉', page: CloudTraderPanel }];
}
