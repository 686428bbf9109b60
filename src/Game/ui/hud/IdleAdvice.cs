using System.Numerics;
using Engine;

namespace Game;

/// <summary>
/// Beside the battle screen: whoever leaves the hero standing, or lets him beat the air, reads where to go or what to do. It looks after itself.
/// </summary>
public sealed class IdleAdvice : Component
{
    /// <summary>Whoever has won so many dungeons knows how to fight.</summary>
    private const int WonByLearners = 20;

    /// <summary>For how many seconds the hero stands about before the player is told what to do.</summary>
    private const int LongestIdle = 3;

    /// <summary>How high it stands over a fight, less what the notices there take.</summary>
    private const float BelowNotices = 528;

    /// <summary>How far from the right edge it ends there while the stage counts what is found.</summary>
    private const float BesideCounts = 220;

    private SceneObject mIdleHint = null!;
    private Rect mIdlePlace = null!;
    private Label mIdleWords = null!;

    /// <summary>Points where to steer, over everything: heroes hide what lies on the ground.</summary>
    private SceneObject mIdleWay = null!;

    /// <summary>Says that the heroes can fight by themselves: a line below the words, and a light around the button.</summary>
    private SceneObject[] mIdleAuto = null!;
    private Vector3? stoodAt;
    private int idleSeconds;

    /// <summary>For how many seconds nobody has fought in view. Between two blows there are moments, too.</summary>
    private int calmSeconds;

    /// <summary>Where the arrow on the ground points.</summary>
    private static Vector3? WayAhead => Global.isPvPBattle ? Battle.Current?.Online?.Way : DungeonManager.Instance.Way;

    /// <summary>Where to go on, once the fight in view is over.</summary>
    private Vector3? WayOn => calmSeconds < LongestIdle ? null : WayAhead;

    protected override void OnEnable() => Run(AdviseEachSecond());

    /// <summary>The arrow turns at once when the next wave comes from elsewhere.</summary>
    protected override void OnFrame()
    {
        if (mIdleHint.IsActive)
            PointTheWay();
    }

    private IEnumerator<Wait?> AdviseEachSecond()
    {
        var screen = Get<UGUI_FightUI>()!;
        while (true)
        {
            Count(screen);
            Show(screen, Choose(screen.Hero));
            yield return Wait.Seconds(1);
        }
    }

    private void Count(UGUI_FightUI screen)
    {
        var place = screen.Hero?.Object.Position;
        var isIdle = place is not null && place == stoodAt && screen.IsNobodySteering && !DungeonManager.Instance.IsHeldUp &&
            screen.Hero is { mCanMove: true } and not { ActingKey: > 0, AttackTarget: not null };
        (stoodAt, idleSeconds) = (place, isIdle ? idleSeconds + 1 : 0);
        calmSeconds = WayAhead is null ? 0 : calmSeconds + 1;
    }

    /// <returns>What the player reads, if anything, and whether heroes by themselves would do it.</returns>
    private (string? Words, bool CanActAlone) Choose(ActorBase? hero) =>
        idleSeconds < LongestIdle ? default
        : DungeonManager.Instance.IsEndPutOff ? ("Break everything before the last enemy falls!", false)
        : WayOn is { } ahead ? ($"{(ahead.Z < 0 ? "" : "Walk on! ")}The arrow leads to {(Global.isPvPBattle ? "the nearest enemy" : "the next fight")}.", true)
        : ActorBase.onFindTarget(hero!.Object, NavArrow.InSight, -1, false, false) is null ? default
        : ClientData.DungeonData.Won < WonByLearners ? ("Your hero waits for you. Hold J to attack!", true)
        : default;

    private void Show(UGUI_FightUI screen, (string? Words, bool CanActAlone) advice)
    {
        // Words that are being read don't drop whenever somebody falls. Those that follow them may: around the hero, the arrow takes the room below them.
        if (CameraManager.ShowsFight || !mIdleHint.IsActive || mIdleWords.Text != advice.Words)
            mIdlePlace.Fill(bottom: CameraManager.ShowsFight ? BelowNotices - screen.NoticePlace : 0, right: CameraManager.ShowsFight && screen.CountsFinds ? BesideCounts : 0);
        mIdleHint.SetActive(advice.Words is not null);
        mIdleWords.Text = advice.Words ?? "";
        PointTheWay();
        foreach (var sign in mIdleAuto)
            sign.SetActive(advice.CanActAlone && screen.OffersAutoFight);
    }

    private void PointTheWay()
    {
        mIdleWay.SetActive(WayOn is not null);
        if (WayOn is { } ahead)
            mIdleWay.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(ahead.Z, ahead.X));
    }
}
