using ClientCore;
using Engine;
using static ClientCore.SystemOnOffManager;

namespace Game;

// Who acts for the player's hero: its AI while the heroes fight by themselves, or the player for a moment after each order.
public partial class UGUI_FightUI
{
    private const string AutoFightFile = "_AutoFight.txt";
    private const string SteeredFile = "_Steered.txt";

    /// <summary>How long an order keeps the AI away.</summary>
    private const double OrderTime = 1;

    private Label mAutoFightWords = null!;
    private double mManualTime;
    private bool mManualState;

    /// <summary>What the player chose last, also before the game was started anew.</summary>
    public static bool WantsAutoFight
    {
        get => PlayerFile.Read(AutoFightFile) == "1";
        private set => PlayerFile.Write(AutoFightFile, value ? "1" : "0");
    }

    /// <summary>The player could steer his hero now, and doesn't.</summary>
    internal bool IsNobodySteering => (mAutoFightBtn.IsActive || Global.isPvPBattle) && !Global.isAutoFight && Global.OpenAI &&
        Clock.Time > mManualTime + OrderTime && !Array.Exists(SkillButtons, static button => button.isShowRange);

    /// <summary>The player may leave his heroes to themselves here.</summary>
    internal bool OffersAutoFight => mAutoFightBtn.IsActive && AutoFightKeptBy is null;

    /// <summary>What has to be won before heroes may fight by themselves, if it isn't yet.</summary>
    private static SDungeonOpenInfo? AutoFightKeptBy =>
        Global.features.Contains(GameFeature.GF_CloseAutoFightLimit) ? null : SystemsOnOff.Instance.StageBefore(ESystemOnOffDungeonType.SOFDP_AuToFight);

    /// <summary>In the first chapter, whoever has never steered a battle to its end begins the next one by hand.</summary>
    private static void EndAutoFightOfBeginners()
    {
        if (!Global.isAutoFight)
            PlayerFile.Write(SteeredFile, "1");
        else if (PlayerFile.Read(SteeredFile) is null && SystemsOnOff.Instance.StageBefore(ESystemOnOffDungeonType.SOFDP_AuToFight) is not null)
            WantsAutoFight = Global.isAutoFight = false;
    }

    /// <summary>The player takes over, for a moment at least.</summary>
    public void enterManualState()
    {
        (mManualTime, mManualState) = (Clock.Time, true);
        mMainActor?.Get<AIOnCharacter>()?.Destroy();
    }

    /// <summary>Lets the heroes fight by themselves, or ends that.</summary>
    public void realSwitchAutoFight()
    {
        if (AutoFightKeptBy is { } gate)
        {
            Message.Instance.sendNotice($"Clear all stages in {gate.Description} to unlock the Auto-battle function.", true);
            return;
        }

        SetAutoFight(!Global.isAutoFight);
        WantsAutoFight = Global.isAutoFight;
        Message.Instance.sendNotice(Global.isAutoFight ? "Auto-battle mode is turned on." : "Auto-battle mode is turned off.", true);
        if (!Global.conditions.Exists(static condition => AutoWarning(condition) != ""))
            return;
        displayConditions();
        OpenConditions();
    }

    private void SetAutoFight(bool isOn)
    {
        Global.isAutoFight = isOn;
        ShowAutoFight();
        if (Global.isAutoFight)
        {
            LetThink(mMainActor);
            Clock.TimeScale = Global.fightTimeScale;
        }
        else if (mMainActor is { } hero)
        {
            hero.Get<AIOnCharacter>()?.Destroy();
            hero.RunStop();
        }
    }

    private void ShowAutoFight()
    {
        mAutoFightEffect.SetActive(Global.isAutoFight);
        mAutoFightWords.Text = Global.isAutoFight ? "Auto on" : "Auto off";
    }

    private void ReturnToAutoFight()
    {
        if (!Global.isAutoFight || !mManualState || Clock.Time <= mManualTime + OrderTime)
            return;
        mManualState = false;
        LetThink(mMainActor);
    }

    private static void LetThink(ActorBase? hero)
    {
        if (hero is not null)
            AIFactory.Instance.AddAIScript(hero.Object, AISwitch.GetChangeAIName(hero.mType), hero);
    }
}
