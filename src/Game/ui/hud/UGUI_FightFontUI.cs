/*
 * Puts copies of switched-off or switched-on templates under one parent and lets each follow a
 * unit. Numbers and marks go through Show, which checks that the target lives, writes the text,
 * limits the copy's time and adds it to a shared list that later numbers are placed by; the
 * callers then add size, movement or a picture. Life bars take their own path in setLifeBar, which
 * hands the bar to its unit and enters named units in a second list. OnFrame reads that list to
 * decide whose name stands. Opening registers the window with the GameManager, and closing
 * withdraws it and destroys the copies.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>What floats over the units of a battle: numbers, marks and life bars. Each is a copy of one of its templates.</summary>
public sealed class UGUI_FightFontUI : UGUI_UIBase, IFightFontUI
{
    /// <summary>Four digits.</summary>
    private static readonly Vector2 roomOfNumbers = new(90, 36);

    private SceneObject mParentObj = null!;
    /// <summary>
    /// Serves ordinary damage and misses alike, and its sibling index marks where the bar of an
    /// AT_Self unit goes in.
    /// </summary>
    private SceneObject mLabelParent = null!;
    private SceneObject mCriticalParent = null!;
    private SceneObject mHealParent = null!;
    private SceneObject mSelfHitParent = null!;
    private SceneObject mInfoParent = null!;
    private SceneObject mLifeBar = null!;

    /// <summary>
    /// Destroyed followers stay in here until the next Show sweeps them out.
    /// </summary>
    private readonly List<ActorName> numbers = [];

    /// <summary>The heroes of players with their bars, whoever came first before the others.</summary>
    private readonly List<(ActorBase Unit, UGUI_FightLifeBar Bar)> played = [];

    /// <summary>Of gold, gems and items.</summary>
    public Picture[] mInfoSprites = [];
    public Picture mMissSprite = null!;
    public Picture mGreenLifeBar = null!;
    public Picture mRedLifeBar = null!;
    public Picture mBlueLifeBar = null!;

    public void setDamage(int nDamage, SceneObject target, bool bCritical) =>
        ShowDamage(nDamage, target, bCritical, bCritical ? 1.6f : 1.35f, 2);

    public void setSmallDamage(int nDamage, SceneObject target, bool bCritical) =>
        ShowDamage(nDamage, target, bCritical, bCritical ? 1.25f : 1, 1.5f);

    public void setSelfHitDamage(int nDamage, SceneObject target, bool bCritical)
    {
        if (Show(mSelfHitParent, target, $"{nDamage}", 0.75f) is not { } piece)
            return;
        PopIn(piece, 0.4f, 0.5f);
        // The rise takes 0.75 seconds, the whole life that the copy was given above. Its start is
        // set after Begin, so the reset has to come last.
        var rise = TweenPosition.Begin(piece.FirstInChildren<Label>()!.Object.Parent!, 0.75f, new Vector3(0, 50, 0));
        rise.from = Vector3.Zero;
        rise.ResetToBeginning();
    }

    public void setHeal(int nHeal, SceneObject target, bool bCritical)
    {
        // A critical heal starts at 1.25 and shrinks to full size, any other starts at 0.75 and
        // grows to it. It isn't scattered, yet still joins the list that later numbers are placed
        // by.
        if (Show(mHealParent, target, $"{nHeal}", 0.5f, isScattered: false) is { } piece)
            PopIn(piece, bCritical ? 1.25f : 0.75f, 0.3f);
    }

    public void setMiss(SceneObject target)
    {
        // The template is that of ordinary damage, so the empty text blanks its labels and leaves
        // only the picture.
        if (Show(mLabelParent, target, "", 0.5f)?.FirstInChildren<Image>() is not { } mark)
            return;
        mark.Picture = mMissSprite;
        mark.SetNativeSize();
    }

    public void setInfo(int nType, int nNum, SceneObject target)
    {
        // An nType outside the array gives no picture instead of an exception.
        if (Show(mInfoParent, target, $"{nNum}", 1.5f)?.FirstInChildren<Image>() is { } icon)
            icon.Picture = mInfoSprites.ElementAtOrDefault(nType);
    }

    public void setLifeBar(SceneObject target, bool isHero, bool isRed, bool isBoss, Card.CampType campType)
    {
        if (target.Get<ActorBase>() is not { mType: not ActorType.AT_Unknown } unit)
            return;
        var piece = mLifeBar.Clone(mParentObj);
        // Behind all numbers, and whom the player steers before the others.
        piece.SiblingIndex = unit.mType == ActorType.AT_Self ? mLabelParent.SiblingIndex : 0;
        piece.SetActive(true);
        piece.Get<Rect>()!.Scale = isHero ? 1 : 0.7f;
        var follower = piece.Add<ActorLifeBar>();

        // Over the spires and fires of buildings, the bar would float in the sky, or behind the boards of the battle screen.
        var top = unit is DungeonTower ? unit.Stature : MathF.Max(unit.Stature, CrownOf(target));
        (follower.target, follower.OffsetY) = (target, top + 0.5f);
        if (campType >= 0 && !isRed)
            follower.OffsetX = 0.2f;

        var bar = piece.Get<UGUI_FightLifeBar>()!;
        // Red wins over everything else. Blue is for friends in a PvP battle and for guards in any
        // battle, since && binds before ||.
        bar.mLifeBarQuick.Picture = isRed ? mRedLifeBar
            : Global.isPvPBattle && unit.mType == ActorType.AT_Friend || unit.mIsGuardNpc ? mBlueLifeBar
            : mGreenLifeBar;
        bar.SetCamp(campType);
        unit.setLifeBar(bar);
        // A unit without a name never enters the list, so OnFrame leaves its label alone.
        if (unit.mPlayerName is { Length: > 0 } name)
        {
            bar.SetPlayerName(name, unit.mType);
            played.Add((unit, bar));
        }

        // A bar that has no value yet passes through InitData here, which hides its placeholder
        // text. 50 of 200 fills a quarter.
        bar.setLifeBar(unit.Info.Life, unit.Info.MaxLife);
    }

    public override void OpenWindow()
    {
        base.OpenWindow();
        GameManager.Instance.mFightFontUI = this;
        var view = CameraManager.Instance;
        WhileOpen.Add(() => view.FollowChanged += ShowAll, () => view.FollowChanged -= ShowAll);
        // The event only tells of changes, so the present state is applied once by hand.
        ShowAll(view.mCameraFollow);
    }

    public override void CloseWindow()
    {
        // Another window may have registered itself meanwhile; its entry must stay.
        if (GameManager.Instance.mFightFontUI == this)
            GameManager.Instance.mFightFontUI = null;
        // Only switched-on children go, so a template survives for the next opening as long as it
        // is switched off.
        foreach (var piece in mParentObj.Children.Where(static c => c.IsSwitchedOn))
            piece.Destroy();
        base.CloseWindow();
    }

    protected override void OnFrame()
    {
        // Comes first, so that no destroyed label is touched below. The order of the rest is kept,
        // and the next hero of the same name inherits the label.
        played.RemoveAll(static hero => hero.Bar.Object.IsDestroyed);
        for (var i = 0; i < played.Count; i++)
            played[i].Bar.mPlayerNameLabel?.Object.SetActive(IsNamed(i));
    }

    /// <summary>A player's name stands once: over the hero that is steered here, and over the first one of everybody else.</summary>
    private bool IsNamed(int place)
    {
        var unit = played[place].Unit;
        // For AT_Self the loop ends before it starts. Of two others with one name and side, place
        // 0 keeps the name and place 1 loses it; if place 1 is AT_Self, it is the other way round.
        for (var i = 0; i < played.Count && unit.mType != ActorType.AT_Self; i++)
        {
            var other = played[i].Unit;
            if (other.mPlayerName == unit.mPlayerName && other.IsPlayerSide == unit.IsPlayerSide && (i < place || other.mType == ActorType.AT_Self))
                return false;
        }

        return true;
    }

    private void ShowAll(bool isSeen) => mParentObj.Get<Fade>()?.Alpha = isSeen ? 1 : 0;

    private void ShowDamage(int damage, SceneObject target, bool isCritical, float scale, float seconds)
    {
        if (Show(isCritical ? mCriticalParent : mLabelParent, target, $"{damage}", seconds) is { } piece)
            piece.Get<Rect>()!.Scale = scale;
    }

    /// <summary>Copies a template and lets the copy follow a unit for a while. Over who has fallen nothing appears.</summary>
    private SceneObject? Show(SceneObject template, SceneObject target, string text, float seconds, bool isScattered = true)
    {
        if (target.Get<ActorBase>() is not { mIsAlive: true })
            return null;
        var piece = template.Clone(mParentObj);
        piece.SetActive(true);
        foreach (var label in piece.GetInChildren<Label>())
            label.Text = text;
        piece.DestroyAfter(seconds);
        var follower = piece.Add<ActorName>();
        (follower.target, follower.OffsetY) = (target, 0.5f);
        // Destroyed numbers leave before a place is sought, and the new one joins only afterwards,
        // so it is not in the list that it is compared with.
        numbers.RemoveAll(static number => number.Object.IsDestroyed);
        if (isScattered)
            follower.FindPlace(numbers, roomOfNumbers);
        numbers.Add(follower);
        return piece;
    }

    /// <summary>How high a figure is without hats and horns. Some are taller than they are to hit.</summary>
    private static float CrownOf(SceneObject unit) => unit.GetInChildren<ModelRenderer>()
        .Where(static body => body.Model?.Bones.Count > 0).Select(static body => body.Model!.Height * body.Object.WorldPose.Scale.Y).DefaultIfEmpty().Max();

    private static void PopIn(SceneObject piece, float from, float seconds)
    {
        var tween = TweenScale.Begin(piece, seconds, Vector3.One);
        (tween.from, tween.Easing) = (new Vector3(from), Easing.BounceIn);
        tween.ResetToBeginning();
    }
}
