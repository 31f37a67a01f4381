import { createContext } from 'react';

/** Used unless the service tells another price. */
export const usualNickSwitchCost = 499;

/** What another nick costs, in Murvels. */
export const NickSwitchCostContext = createContext(usualNickSwitchCost);
