/*
 * Puts the login card as an island into the common frame. The card's props are stored in the page
 * as JSON, so they may hold only plain data.
 */
import { loginData } from '../content/login.ts';
import { Island } from '../frame/island.tsx';
import { PageFrame } from '../frame/page-frame.tsx';
import { PageHead } from '../frame/page-head.tsx';
import type { LandingPage } from '../frame/render-page.tsx';
import { Login } from './login.tsx';

export const loginPage: LandingPage = {
  head: <PageHead title="Login" description="Login" canonical="/login/" />,
  body: (
    <PageFrame page="login" headerButton="registration">
      <Island name="Login" component={Login} props={{ data: loginData }} />
    </PageFrame>
  ),
};
