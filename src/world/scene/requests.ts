import { log } from '#platform/log';

const missing = (name: string) => (): void => log.once(name, `${name} is missing`);

/** What a change of the map asks of the server and of the dialogs above. */
export const requests = {
    changeSetting: missing('RoleModel.send23') as (
        id: number,
        state: boolean,
        state1: boolean,
        value: number,
        value2: number,
    ) => void,
    askSanction: missing('CheatcheckModel.send2'),
    askCampTaskCounts: missing('ZhenyingModel.send11'),
    closeAlerts: missing('AlertDlgManager.destroy'),
};
