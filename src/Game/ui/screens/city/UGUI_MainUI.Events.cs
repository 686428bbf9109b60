/*
 * Shows the world boss and the city search when the server says they are on.
 * getHolloksExpulsionBossInfo keeps asking for the boss, and Ask starts it for as long as the
 * screen is open; the answers arrive in onGetHolloksExpulsionBossInfo. The search is told once
 * with its remaining seconds, and a routine counts them down locally.
 */
using ClientCore;
using Engine;

namespace Game;

// The world boss, who comes at certain hours, and the search of the city, which lasts a season.
public partial class UGUI_MainUI
{
    private const double BossPollTime = 60;
    /// <summary>
    /// 259,200 seconds. The label shows the remaining time only below this; at exactly three days
    /// it still shows the name alone.
    /// </summary>
    private const int LastDays = 3 * 24 * 60 * 60;

    private static readonly FeatureGate search = new(SystemOnOffManager.ESystemOnOffType.SOFT_VesmarSearch);

    public SceneObject holloksExplusion = null!;
    public SceneObject mVesmarSearch = null!;
    public Label mVesmarSearchText = null!;

    private Routine? searchCountdown;

    [Hears]
    public void onGetHolloksExpulsionBossInfo(HolloksExpulsion.BossInfo bossInfo)
    {
        // The feature marks servers without the boss.
        if (!Global.features.Contains(GameFeature.GF_HolloksExplusion) && FeatureGate.Expulsion.IsOpen)
            holloksExplusion.SetActive(bossInfo.Opened);
    }

    [Hears]
    public void onGetVesmarSearchInfo(VesmarSearch.Info info)
    {
        var isOn = info.Opened && search.IsOpen;
        mVesmarSearch.SetActive(isOn);
        if (!isOn)
            return;
        // Two countdowns at once would write different times to the same label by turns.
        searchCountdown?.Stop();
        searchCountdown = Run(setVesmarSearchTime(info.LeftTime));
    }

    private static IEnumerator<Wait?> getHolloksExpulsionBossInfo()
    {
        while (true)
        {
            // Asks at once and then every 60 seconds. Without a client only this round is skipped,
            // and the loop goes on.
            GameUpdate.Instance.Client?.getHolloksExpulsionBossInfo();
            yield return Wait.Seconds(BossPollTime);
        }
    }

    private IEnumerator<Wait?> setVesmarSearchTime(int seconds)
    {
        for (; seconds > 0; seconds--)
        {
            mVesmarSearchText.Text = seconds < LastDays ? $"Vesmar Search\n{UIManager.Instance.ShowTimeBySecond(seconds)}" : "Vesmar Search";
            yield return Wait.Seconds(1);
        }

        mVesmarSearchText.Text = "Vesmar Search";
    }
}
