using System.Numerics;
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

    /// <summary>Whoever has won so many dungeons knows how to fight.</summary>
    private const int WonByLearners = 20;

    /// <summary>For how many seconds the hero stands about before the player is told what to do.</summary>
    private const int LongestIdle = 3;

    /// <summary>How far from the right edge it ends there while the stage counts what is found.</summary>
    private const float BesideCounts = 220;

    private SceneObject mAutoFightCall = null!;
    private Label mAutoFightWords = null!;
    private SceneObject mIdleHint = null!;
    private Rect mIdlePlace = null!;
    private Label mIdleWords = null!;

    /// <summary>Points where to steer, over everything: heroes hide what lies on the ground.</summary>
    private SceneObject mIdleWay = null!;
    private SceneObject mIdleAutoWords = null!;
    private Vector3? mStoodAt;
    private int mIdleSeconds;

    /// <summary>For how many seconds nobody has fought in view. Between two blows there are moments, too.</summary>
    private int mCalmSeconds;
    private double mManualTime;
    private bool mManualState;

    /// <summary>What the player chose last, also before the game was started anew.</summary>
    public static bool WantsAutoFight
    {
        get => PlayerFile.Read(AutoFightFile) == "1";
        private set => PlayerFile.Write(AutoFightFile, value ? "1" : "0");
    }

    /// <summary>How much higher he reads it while somebody fights where it stands else: just below the notices.</summary>
    private float AboveFights => 528 - NoticePlace;

    private bool GivesAdvice => mIdleHint.IsActive;

    /// <summary>Where the arrow on the ground points.</summary>
    private static Vector3? WayAhead => Global.isPvPBattle ? Fight?.Online?.Way : DungeonManager.Instance.Way;

    /// <summary>Where to go on, once the fight in view is over.</summary>
    private Vector3? WayOn => mCalmSeconds < LongestIdle ? null : WayAhead;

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

    /// <summary>Once a second. Whoever leaves the hero standing, or lets him beat the air, reads where to go or what to do.</summary>
    private void CallForPlayer()
    {
        var place = Hero?.Object.Position;
        var isIdle = place is not null && place == mStoodAt && (mAutoFightBtn.IsActive || Global.isPvPBattle) && !Global.isAutoFight && Global.OpenAI && !DungeonManager.Instance.IsHeldUp &&
            Clock.Time > mManualTime + OrderTime && !Array.Exists(SkillButtons, static button => button.isShowRange) && Hero is { mCanMove: true } and not { ActingKey: > 0, AttackTarget: not null };
        (mStoodAt, mIdleSeconds) = (place, isIdle ? mIdleSeconds + 1 : 0);
        mCalmSeconds = WayAhead is null ? 0 : mCalmSeconds + 1;

        var (advice, canActAlone) = mIdleSeconds < LongestIdle ? (null, false)
            : DungeonManager.Instance.IsEndPutOff ? ("Break everything before the last enemy falls!", false)
            : WayOn is { } ahead ? ($"{(ahead.Z < 0 ? "" : "Walk on! ")}The arrow leads to {(Global.isPvPBattle ? "the nearest enemy" : "the next fight")}.", true)
            : ActorBase.onFindTarget(Hero!.Object, NavArrow.InSight, -1, false, false) is null ? (null, false)
            : ClientData.DungeonData.Won < WonByLearners ? ("Your hero waits for you. Hold J to attack!", true)
            : ((string?)null, false);

        // Words that are being read don't drop whenever somebody falls. Those that follow them may: around the hero, the arrow takes the room below them.
        if (CameraManager.ShowsFight || !GivesAdvice || mIdleWords.Text != advice)
            mIdlePlace.Fill(bottom: CameraManager.ShowsFight ? AboveFights : 0, right: CameraManager.ShowsFight && CountsFinds ? BesideCounts : 0);
        mIdleHint.SetActive(advice is not null);
        mIdleWords.Text = advice ?? "";
        PointIdleWay();
        canActAlone &= mAutoFightBtn.IsActive && AutoFightKeptBy is null;
        mIdleAutoWords.SetActive(canActAlone);
        mAutoFightCall.SetActive(canActAlone);
    }

    /// <summary>In every frame: the arrow on the ground turns at once when the next wave comes from elsewhere.</summary>
    private void PointIdleWay()
    {
        if (!GivesAdvice)
            return;
        mIdleWay.SetActive(WayOn is not null);
        if (WayOn is { } ahead)
            mIdleWay.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(ahead.Z, ahead.X));
    }

    private static void LetThink(ActorBase? hero)
    {
        if (hero is not null)
            AIFactory.Instance.AddAIScript(hero.Object, AISwitch.GetChangeAIName(hero.mType), hero);
    }
}
