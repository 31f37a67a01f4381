/*
 * Fills the navigation bar of the voting view with a title, a subtitle about likes, a button for
 * the matches and one for reporting the current photo. The hook reads observable services while
 * rendering, so a change of the like count or badge reaches the bar through a new render of the
 * calling observer. The bar is configured again when a value in the dependency list changes.
 */
import { $UserService } from '#connection/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { $I18n } from '#core/service-ids.ts';
import { reportCommand } from '#shell/commands/report-command.ts';
import { useOpenApp } from '#shell/commands/use-open-app.ts';
import { CountBadge } from '#ui/controls/badges.tsx';
import { IconHeart } from '#ui/icons/icons.ts';
import { IconPicora } from '#ui/icons/navigation-icons.ts';
import { IconReport } from '#ui/icons/report-icon.ts';
import { Box } from '#ui/layout/box.tsx';
import { matchesTexts } from '../matches/matches-texts.ts';
import { picoraNavigation } from '../picora-router.ts';
import { $PicoraBadgeService, $VotingLoopService } from '../service-ids.ts';
import { formatVotingSubtitle } from './voting-subtitle.ts';
import { votingTexts } from './voting-texts.ts';

/** Must be called by an observer component. */
export function useVotingTitleBar(openMatches: () => void): void {
  const i18n = useService($I18n);
  const votes = useService($VotingLoopService);
  const openApp = useOpenApp();
  const gender = useService($UserService).currentUser?.gender;
  // An empty string means no subtitle, and it also suppresses the heart next to it.
  const subtitle = formatVotingSubtitle(votes.potentialMatchCount, gender, i18n);
  const badge = useService($PicoraBadgeService).getVotingViewBadgeContent();

  // Looks up the candidate at the time of the press rather than during rendering, so the report
  // concerns whoever is current then, and a new candidate needs no new configuration of the bar.
  // Without a candidate the press does nothing.
  const report = () => {
    const candidate = votes.currentCandidate;
    if (candidate) openApp(reportCommand({ selectedPicoraId: candidate.id }));
  };
  // Values shown in the bar must be in the dependency list below. The caller should pass a stable
  // openMatches, as a new function on each render would count as a change each time.
  picoraNavigation.useConfigureNavBar(
    {
      title: i18n.format(votingTexts.title),
      subtitle,
      subtitleAdornment: subtitle && (
        <Box mr="tiny">
          <IconHeart size="minor" type="highlighted" />
        </Box>
      ),
      iconList: [
        <Box key="matches" position="relative">
          <IconPicora size="large" ariaLabel={i18n.format(matchesTexts.title)} onPress={openMatches} />
          {badge && (
            <Box position="absolute" top={4} right={4} pointerEvents="none">
              <CountBadge number={badge} />
            </Box>
          )}
        </Box>,
        <IconReport key="report" size="large" ariaLabel={i18n.format(votingTexts.report)} onPress={report} />,
      ],
    },
    [i18n, subtitle, badge, openMatches],
  );
}
