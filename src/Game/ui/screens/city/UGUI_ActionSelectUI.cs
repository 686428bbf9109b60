/*
 * Shows a card for each mode and takes the player to the one that is pressed. OpenWindow draws the
 * cards from what is known locally, then Ask sends requests whose answers arrive later in the
 * methods marked Hears. Those answers light the dots and decide whether the boss can be entered,
 * so a card may change after the window is open.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Leads to the modes besides the campaign. Whoever leaves one of them comes back here.</summary>
public sealed partial class UGUI_ActionSelectUI : UGUI_UIBase
{
    private static readonly string[] tutorials = ["GuideMoba.TryCompleteStep3", "GuideHunt.TryCompleteStep3", "GuidePVE.TryCompleteStep3", "GuidePVP.TryCompleteStep3"];

    /// <summary>
    /// Dungeons asked about since the window opened. A repeated ID isn't asked about again, and
    /// details of a dungeon that isn't in here light no dot.
    /// </summary>
    private readonly HashSet<int> towers = [];

    public HubCard[] mModes = null!;
    public SceneObject? mUpPartResaurce;

    /// <summary>Whether the world's boss can be fought now; none until the server has told it.</summary>
    private bool? isBossThere;

    private HubCard Boss => Find(HubWays.Boss);

    public override void OpenWindow()
    {
        mUpPartResaurce = UIManager.Instance.GetUpPartResaurcePanel(Object);
        base.OpenWindow();
        foreach (var mode in mModes)
            mode.Show();
        // Has to come before Ask, which requests the boss's state only while this card is switched
        // on.
        Boss.SetActive(!Global.features.Contains(GameFeature.GF_HolloksExplusion));
        UpdateMainUIHint();
        Ask();
        GuideStepBase.TryComplete(tutorials);
    }

    public override void OnGetClickBtnMsg(SceneObject obj)
    {
        var mode = obj.Get<HubCard>()!;
        // An open boss card leads on only after the server has said yes. While the answer is
        // outstanding, a press just completes the tutorial step; after a no, it also brings the
        // notice. A locked card goes on to Take like the others.
        if (mode == Boss && mode.Way.Gate!.IsOpen && isBossThere != true)
        {
            GuideStepBase.TryComplete(mode.Way.FirstStep!);
            if (isBossThere == false)
                Message.Instance.sendNotice("Holloks Expulsion is not started yet.");
            return;
        }

        mode.Way.Take();
    }

    public void onClickExit() => LeadBack();

    public void UpdateMainUIHint()
    {
        foreach (var mode in mModes)
            mode.ShowHint();
    }

    [Hears]
    public void onNotifyWhatCanDo(int nWCDType) => UpdateMainUIHint();

    [Hears]
    public void onGetHolloksExpulsionInfo(HolloksExpulsion.Info info)
    {
        isBossThere = info.Valid;
        Boss.Show(isOver: !info.Valid);
    }

    [Hears]
    public void onRequestActivityTowerDungeon(int dungeonID)
    {
        if (dungeonID > 0 && towers.Add(dungeonID))
            Client?.getDungeonInfo(dungeonID);
    }

    [Hears(nameof(Client.OnGetDungeonInfo))]
    public void onGetDungeonInfoTower(Dungeon.Detail detail)
    {
        if (towers.Contains(detail.ID) && detail.ChallengeNum > 0)
            Find(HubWays.Tower).mHint.SetActive(true);
    }

    /// <summary>
    /// Throws if no card has the name, so the scene must keep both cards named in HubWays.
    /// </summary>
    private HubCard Find(string name) => mModes.First(mode => mode.Object.Name == name);

    private void Ask()
    {
        // Forgets the last visit before asking, or known dungeons would not be asked about again
        // and the dot would stay dark.
        towers.Clear();
        Find(HubWays.Tower).mHint.SetActive(false);
        if (FeatureGate.Tower.IsOpen)
        {
            Client?.requestActivityTowerDungeon(0);
            Client?.requestActivityTowerDungeon(1);
        }

        isBossThere = null;
        if (Boss.Object.IsSwitchedOn)
            Client?.getHolloksExpulsionInfo();
    }
}
