using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.SystemOnOffManager;

namespace Game;

// Who acts for the player's hero: its AI while the heroes fight by themselves, or the player for a moment after each order.
public partial class UGUI_FightUI
{
    private const string AutoFightFile = "_AutoFight.txt";

    /// <summary>How long an order keeps the AI away.</summary>
    private const double OrderTime = 1;

    /// <summary>For how many seconds the hero stands about before the button calls.</summary>
    private const int LongestIdle = 4;

    private SceneObject mAutoFightCall = null!;
    private Vector3? mStoodAt;
    private int mIdleSeconds;
    private double mManualTime;
    private bool mManualState;

    /// <summary>What the player chose last, also before the game was started anew.</summary>
    public static bool WantsAutoFight
    {
        get => PlayerFile.Read(AutoFightFile) == "1";
        private set => PlayerFile.Write(AutoFightFile, value ? "1" : "0");
    }

    /// <summary>What has to be won before heroes may fight by themselves, if it isn't yet.</summary>
    private static SDungeonOpenInfo? AutoFightKeptBy =>
        Global.features.Contains(GameFeature.GF_CloseAutoFightLimit) ? null : SystemsOnOff.Instance.StageBefore(ESystemOnOffDungeonType.SOFDP_AuToFight);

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
        Message.Instance.sendNotice(Global.isAutoFight ? "Auto-battle mode is turned on." : "Cancel Auto-Battle Mode", true);
    }

    private void SetAutoFight(bool isOn)
    {
        Global.isAutoFight = isOn;
        mAutoFightEffect.SetActive(Global.isAutoFight);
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

    private void ReturnToAutoFight()
    {
        if (!Global.isAutoFight || !mManualState || Clock.Time <= mManualTime + OrderTime)
            return;
        mManualState = false;
        LetThink(mMainActor);
    }

    /// <summary>Once a second. Whoever leaves the hero standing is shown the button that lets him fight by himself.</summary>
    private void CallForAutoFight()
    {
        Vector3? place = mMainActor is { mIsAlive: true } hero ? hero.Object.Position : null;
        var isIdle = place is not null && place == mStoodAt && !Global.isAutoFight && Global.OpenAI && Clock.Time > mManualTime + OrderTime;
        (mStoodAt, mIdleSeconds) = (place, isIdle ? mIdleSeconds + 1 : 0);
        mAutoFightCall.SetActive(mIdleSeconds >= LongestIdle);
    }

    private static void LetThink(ActorBase? hero)
    {
        if (hero is not null)
            AIFactory.Instance.AddAIScript(hero.Object, AISwitch.GetChangeAIName(hero.mType), hero);
    }
}
