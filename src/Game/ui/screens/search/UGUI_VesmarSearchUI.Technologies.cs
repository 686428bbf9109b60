/*
 * Runs the technology page of the search window: it asks for the player's technologies, lists them
 * by type, shows one in detail and sends upgrades. onClickTechPage forgets the selection and sends
 * the request; the answer handler rebuilds selfTechList, picks a selection if there is none and
 * refills the scroll. A successful upgrade selects the technology that the server names, plays the
 * effect and asks for the list again, so the page follows the server's answers. The rows and the
 * details share mCurSelectTechID.
 */
using ClientCore;
using Engine;
using static ClientCore.VesmarSearch;

namespace Game;

// What heroes learn for good about battles in the city.
public partial class UGUI_VesmarSearchUI
{
    private const int None = -1;
    private const float EffectTime = 2;

    private static readonly Refusals<SysError> upgradeRefusals = new("System error.")
    {
        [SysError.E_Ok] = "Success!",
        [SysError.E_MaxLevel] = "Already the highest level",
        [SysError.E_Already] = "Already upgraded.",
        [SysError.E_InvalidTechnology] = "Already upgraded.",
        [SysError.E_NoEnoughVesmarSearchTechnologyPoint] = "Please collect more Tech Points to upgrade.",
    };

    public SceneObject mTechPage = null!;
    public RecycledList mTechScroll = null!;
    public Label mTechNumber = null!;
    public Image mTechIcon = null!;
    public Label mTechName = null!;
    public Label mTechDesc = null!;
    public Label mTechLevel = null!;
    public Label mCurAttri = null!;
    public Label mNextAttri = null!;
    public Label mTechCost = null!;
    public Label mUpgradeText = null!;
    public SceneObject mUpgradeObject = null!;
    public SceneObject mTechUpgradeEffect = null!;

    /// <summary>The player's technologies, a row a kind.</summary>
    private List<List<PlayerTechnologyInfo>> selfTechList = [];
    private int mCurSelectTechID = None;
    private Routine? IEshowTechUpgrade;

    public void onClickTechPage()
    {
        // Filled from the top by the answer.
        mTechScroll.Fill = null;
        mCurSelectTechID = None;
        mTechUpgradeEffect.SetActive(false);
        mTechPage.SetActive(true);
        Client?.getPlayerVesmarSearchTechnologies();
    }

    public void onClickCloseTechPage() => mTechPage.SetActive(false);

    public void onClickSelectTech(SceneObject place)
    {
        // The selection must change first, because the cells read mCurSelectTechID again when the
        // scroll refills.
        showOneTech(IdOf(place));
        mTechScroll.Refill();
    }

    public void onClickUpgrade()
    {
        // IsOn tells the player when the event is over; without a selection there is no ID to
        // send.
        if (IsOn() && mCurSelectTechID != None)
            Client?.upgradeVesmarSearchTechnology(mCurSelectTechID);
    }

    [Hears]
    public void onGetPlayerVesmarSearchTechnologies(int searchPoint, List<PlayerTechnologyInfo> technologies)
    {
        mTechNumber.Text = $"x{Global.player?.VesmarSearchTechnologyPoint ?? 0}";
        // IDs missing from the local table are dropped first, since the grouping and showOneTech
        // index that table directly and would throw.
        selfTechList =
        [
            .. technologies.Where(static technology => Global.vesmarSearchTechnologies.ContainsKey(technology.ID))
                .GroupBy(static technology => Global.vesmarSearchTechnologies[technology.ID].Type).Select(static kind => kind.ToList())
        ];
        // An earlier choice survives a new answer. Otherwise the first unlocked technology is
        // taken, and if all are locked None stays and the details are left as they were.
        if (mCurSelectTechID == None)
            mCurSelectTechID = selfTechList.SelectMany(static kind => kind).FirstOrDefault(static technology => !technology.Locked)?.ID ?? None;
        showOneTech(mCurSelectTechID);
        mTechScroll.Count = selfTechList.Count;
        mTechScroll.Fill = (cell, i) => cell.Get<UGUI_VesmarSearchTechElement>()!.Show(selfTechList[i], mCurSelectTechID);
        mTechScroll.Refill();
    }

    [Hears]
    public void onUpgradeVesmarSearchTechnology(SysError result, int techID)
    {
        if (upgradeRefusals.Tell(result))
            return;
        mCurSelectTechID = techID;
        // Stopping the earlier run keeps its end from switching off the effect of this upgrade
        // halfway.
        IEshowTechUpgrade?.Stop();
        IEshowTechUpgrade = Run(showTechUpgradeEffect());
        Client?.getPlayerVesmarSearchTechnologies();
        Ask();
    }

    private void showOneTech(int nTechID)
    {
        // Returns before the selection changes when the list lacks the ID, which covers None too.
        if (selfTechList.SelectMany(static kind => kind).FirstOrDefault(technology => technology.ID == nTechID) is not { } mine)
            return;
        mCurSelectTechID = nTechID;
        var held = Global.vesmarSearchTechnologies[nTechID];
        var kind = getTypeString(held.Type);
        mTechIcon.Show($"Icon/{held.Icon}");
        mTechName.Text = held.Name;
        mTechDesc.Text = held.Description;
        mUpgradeText.Text = mine.Learned ? "Upgrade" : "Active";
        mTechLevel.Text = $"Tech Lv.{(mine.Learned ? held.Level : 0)}/{mine.MaxLevel}";
        // Values are hundredths of a percent: 250 reads 2.50%.
        mCurAttri.Text = mine.Learned ? $"{kind}: {held.Value / 100m:0.00}%" : "";
        mTechCost.Text = $"x{mine.TechnologyPoint}";
        mUpgradeObject.SetActive(!mine.IsMaxLevel);

        // Learning a technology brings the level that is shown already.
        var next = mine.Learned ? Global.vesmarSearchTechnologies.GetValueOrDefault(mine.NextID) : held;
        mNextAttri.Text = mine.IsMaxLevel || next is null ? "" : $"Next {kind}: {next.Value / 100m:0.00}%";
    }

    private IEnumerator<Wait?> showTechUpgradeEffect()
    {
        // A stopped run never reaches its last line, so the effect may still be on; off and on
        // starts it afresh.
        mTechUpgradeEffect.SetActive(false);
        mTechUpgradeEffect.SetActive(true);
        yield return Wait.Seconds(EffectTime);
        mTechUpgradeEffect.SetActive(false);
    }
}
