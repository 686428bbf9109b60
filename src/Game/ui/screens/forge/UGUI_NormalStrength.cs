using ClientCore;
using Engine;
using static ClientCore.SysError;
using static ClientCore.SystemOnOffManager;

namespace Game;

/// <summary>Levels of a piece of equipment, for gold: one by a press, or five, and five more again and again while that is held.</summary>
public sealed partial class UGUI_NormalStrength : GrowthPage
{
    private const int LevelsAtOnce = 5;
    private const double EffectTime = 0.6;

    /// <summary>Whoever presses for a shorter time taps, and gives five levels.</summary>
    private const double TapTime = 0.5;

    /// <summary>From an answer to the next levels.</summary>
    private const double Pause = 0.15;

    /// <summary>Only who waits longer sees that they wait.</summary>
    private const float SecondsUnseen = 1;

    private static readonly Refusals<SysError> refusals = new("System error")
    {
        [E_NoEnoughLevel] = "Cannot be enhanced, item at max level. Your next level allows more.",
        [E_MaxLevel] = "Already enhanced to the highest level.",
    };

    public SceneObject mAfter = null!;
    public Label mBeforeStrengthLevel = null!;
    public Label mAfterStrengthLevel = null!;

    /// <summary>Two lines each.</summary>
    public Label[] mBeforeStrengthAttri = null!;
    public Label[] mAfterStrengthAttri = null!;
    public Label mStrengthCost = null!;
    public Label mQuickStrengthCost = null!;
    public Label mQuickStrengthTimeLabel = null!;

    /// <summary>Grey also until its stage was won.</summary>
    public Image mQuickButton = null!;

    /// <summary>Grey until the player's next level lets the piece grow.</summary>
    public Image[] mButtons = null!;

    /// <summary>Hidden at the highest level.</summary>
    public SceneObject mMaxHideObj = null!;
    public SceneObject mMaxShowObj = null!;

    private EquipSystem.EnchantInfo? mInfo;

    /// <summary>When the press began that still holds the quick button; none while nobody does.</summary>
    private double? heldSince;
    private Routine? holding;

    /// <summary>What the levels of one press have brought, which is told once it ends.</summary>
    private (Dictionary<MagicAttribute, int> Before, Dictionary<MagicAttribute, int> After)? untold;

    /// <summary>How far pieces can be enhanced now.</summary>
    internal static int HighestLevel => 2 * (Global.player?.Level ?? 0);

    private static SDungeonOpenInfo? QuickKeptBy => SystemsOnOff.Instance.StageBefore(ESystemOnOffDungeonType.SOFDP_BATIntensify);

    public override void Ask(Item piece) => Client?.getEquipEnchantInfo(piece.Index);

    [Hears]
    public void onGetEquipEnchantInfo(EquipSystem.EnchantInfo info)
    {
        if (!Pages.IsAbout(info.ItemIndex))
            return;
        mMaxHideObj.SetActive(!info.Max);
        mMaxShowObj.SetActive(info.Max);
        mAfter.SetActive(!info.Max);
        updateItemLevel();
        ShowAttributes(info);
        mStrengthCost.Text = $"{info.Price:N0}";
        mQuickStrengthCost.Text = $"{info.OneClickPrice:N0}";
        mInfo = info;
        ShowSet();
        Pages.Show(this);

        // Whoever can't pay for it has seen where it is.
        GuideStepBase.TryComplete(info.Price > Global.player?.Gold ? "GuideStep6.TryCompleteStep10" : "GuideStep6.TryCompleteStep9");
    }

    public void onClickStrength() => Enhance(isQuick: false);

    public void onClickMaxStrength()
    {
        if (QuickKeptBy is { } gate)
        {
            Message.Instance.sendNotice($"Pass the stage {DungeonSet.Instance.getDungeon(gate.DungeonID).Name} to unlock the Quick Enhance function.");
            return;
        }

        heldSince = Clock.Time;
        Enhance(isQuick: true);
    }

    public void onReleaseMaxStrength()
    {
        holding?.Stop();
        heldSince = null;
        TellGains();
    }

    [Hears]
    public void onEquipEnchant(int itemIndex, SysError result, Dictionary<MagicAttribute, int> oldAttributes, Dictionary<MagicAttribute, int> newAttributes)
    {
        UIManager.Instance.closeWaitingUI(this);
        GuideStepBase.TryComplete("GuideStep6.TryCompleteStep10");
        if (refusals.Tell(result))
        {
            onReleaseMaxStrength();
            return;
        }

        untold = (untold?.Before ?? oldAttributes, newAttributes);
        if (heldSince is null)
            TellGains();
        if (!Pages.IsAbout(itemIndex))
            return;
        holding?.Stop();
        if (heldSince is { } since)
            holding = Run(EnhanceOn(since));
        Pages.mHead.Shine(Pages.mHead.mStrengthEffect, EffectTime);
        Pages.TellGrowth();
        Client?.getEquipEnchantInfo(itemIndex);
    }

    /// <summary>Whether the gear has grown or not, nobody tells any more.</summary>
    [Hears]
    private void OnUnanswered(Request question)
    {
        if (question is C2S_EquipEnchant)
            UIManager.Instance.closeWaitingUI(this);
    }

    public void updateItemLevel()
    {
        var level = Piece?.EnchantLevel ?? 0;
        foreach (var button in mButtons)
            button.Look = level >= HighestLevel || (button == mQuickButton && QuickKeptBy is not null) ? Looks.Grey : null;
        mBeforeStrengthLevel.Text = $"Current Level: {level}/{HighestLevel}";
        mAfterStrengthLevel.Text = $"Next Level: {level + 1}";
        mQuickStrengthTimeLabel.Text = $"Upgrade x{Math.Clamp(HighestLevel - level, 1, LevelsAtOnce)}";
    }

    internal override void ShowChange() => ShowSet();

    // Whoever leaves hears no answer any more.
    protected override void OnDisable()
    {
        onReleaseMaxStrength();
        UIManager.Instance.closeWaitingUI(this);
    }

    /// <summary>Goes on up to the highest level.</summary>
    private IEnumerator<Wait?> EnhanceOn(double since)
    {
        yield return Wait.Seconds(Math.Max(Pause, since + TapTime - Clock.Time));
        if (Piece?.EnchantLevel < HighestLevel)
            Enhance(isQuick: true);
        else
            TellGains();
    }

    private void TellGains()
    {
        if (untold is var (before, after))
            Gains.Tell(before, after);
        untold = null;
    }

    private void Enhance(bool isQuick)
    {
        if (Piece is not { } piece)
            return;
        UIManager.Instance.showWaitingUI("Loading...", SecondsUnseen, this);
        Client?.equipEnchant(piece.Index, isQuick);
    }

    /// <summary>Leaves out what doesn't grow with the next level.</summary>
    private void ShowAttributes(EquipSystem.EnchantInfo info)
    {
        var growing = info.OldAttributes.Select(a => (a.Key, Now: a.Value, Next: info.NewAttributes.GetValueOrDefault(a.Key))).Where(a => info.Max || a.Next > a.Now).ToList();
        mBeforeStrengthAttri.ShowLines(growing.Select(static a => TextOf(a.Key, a.Now)));
        mAfterStrengthAttri.ShowLines(growing.Select(static a => TextOf(a.Key, a.Next)));

        static string TextOf(MagicAttribute attribute, int value) => UGUI_HeroEquipUI.GetEquipValueStrByColor(attribute, value, "<color=#FFFFFF>");
    }
}
