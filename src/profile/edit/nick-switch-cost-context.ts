import { createContext } from 'react';

/** Used unless the service tells another price. */
export const usualNickSwitchCost = 499;

/** The price of a new nick, in Murvels. */
export const NickSwitchCostContext = createContext(usualNickSwitchCost);
