import { createContext } from 'react';

/** Unless the service tells another one. */
export const usualNickSwitchCost = 499;

/** What another nick costs, in Murvels. */
export const NickSwitchCostContext = createContext(usualNickSwitchCost);
