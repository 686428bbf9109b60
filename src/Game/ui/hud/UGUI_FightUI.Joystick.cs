using System.Numerics;
using Engine;

namespace Game;

// Where the hero goes: a finger on the joystick, or keys in its place.
public partial class UGUI_FightUI
{
    /// <summary>How far the knob follows the finger.</summary>
    private const float KnobReach = 70;

    /// <summary>The length of the way that a hero is sent in one step; how far the finger is away does not matter.</summary>
    private const float Way = 0.5f;

    private static readonly Vector3 restingPlace = new(100, 100, 0);
    private static readonly Color translucent = new(1, 1, 1, 100 / 255f);

    private static readonly (Key Key, Key Letter, Vector2 Way)[] directions =
    [
        (Key.Up, Key.W, Vector2.UnitY), (Key.Down, Key.S, -Vector2.UnitY), (Key.Left, Key.A, -Vector2.UnitX), (Key.Right, Key.D, Vector2.UnitX),
    ];

    private SceneObject mController = null!;
    private SceneObject mControlBtn = null!;
    private HitArea mControllerCollider = null!;
    private Image[] mControllerImages = null!;

    /// <summary>The touch that steers; none while keys do.</summary>
    private int? finger;

    /// <summary>The tutorial waits for a skill.</summary>
    private bool IsSkillAwaited => FightUIGuideStr is not ("" or "1");

    /// <summary>Offers a touch to the joystick.</summary>
    /// <param name="position">In pixels.</param>
    /// <returns>True when it steers.</returns>
    public bool handleTouch(Vector2 position)
    {
        if (IsSkillAwaited)
            return false;
        var point = Runtime.Single<Display>().ToCanvas(position);
        if (!mControllerCollider.Rect.Holds(point) || finger is null && CanvasRoot.Current.HitAt(point) != mControllerCollider.Object)
            return false;
        var place = mControllerCollider.Rect.PointFromCanvas(point);
        if (finger is null)
        {
            mbPress = true;
            finger = Touch.Mouse;
            mController.LocalPosition = new Vector3(place, 0);
            return true;
        }

        var way = place - new Vector2(mController.LocalPosition.X, mController.LocalPosition.Y);
        if (way != Vector2.Zero)
            SendHero(Vector2.Normalize(way), MathF.Min(way.Length(), KnobReach));
        return true;
    }

    /// <summary>Moves the knob against an offset.</summary>
    public void UpdateControllerBtn(float fOffsetX, float fOffsetY)
    {
        if (fOffsetX != 0 && fOffsetY != 0)
            setControllerImageAlpha(false);
        mControlBtn.LocalPosition = new Vector3(-fOffsetX, -fOffsetY, 0);
    }

    /// <param name="bAlpha">Lets the battle show through, as while nobody steers.</param>
    public void setControllerImageAlpha(bool bAlpha)
    {
        foreach (var image in mControllerImages)
            image.Color = bAlpha ? translucent : Color.White;
    }

    public void HideOrShowPlayerController(bool theShowState)
    {
        mController.SetActive(theShowState);
        bottomRight?.SetActive(theShowState);
    }

    /// <summary>Ends the run once nobody steers any more.</summary>
    public void StopActorRun()
    {
        if (!mbPress || mMainActor is not { } hero)
            return;
        if (!Global.isPvPBattle)
        {
            // Who is sent somewhere runs on.
            if (!hero.mIsMoving)
                hero.RunStop();
        }
        else if (hero.CanMove || hero.mAnimator?.Tag != "attack")
            Fight?.Online?.Halt();
    }

    private void StepJoystick()
    {
        // While the boss is announced, the view stands still, and he would run out of it.
        if (Hero is null || mBossWarning.IsActive)
        {
            LetGoOfJoystick();
            return;
        }

        if (!mController.IsActive)
        {
            setControllerImageAlpha(true);
            // Online, whoever steers while he looks at a friend means his own hero. Elsewhere all fight by themselves.
            if (Global.isPvPBattle && (IsTouched() || WayOfKeys() is not null))
                changeHero(szCurMainActorName);
        }
        else if (!IsTouched() && !IsSteeredByKeys())
        {
            LetGoOfJoystick();
        }
    }

    private bool IsTouched()
    {
        if (finger is { } known && !IsDown(known))
            finger = null;
        foreach (var touch in Runtime.Single<Input>().Touches)
        {
            if (touch.IsOver || finger is { } own && own != touch.Id || !handleTouch(touch.Position))
                continue;
            finger = touch.Id;
            return true;
        }

        return false;
    }

    private bool IsDown(int id)
    {
        foreach (var touch in Runtime.Single<Input>().Touches)
        {
            if (touch.Id == id)
                return !touch.IsOver;
        }

        return false;
    }

    private Vector2? WayOfKeys()
    {
        var input = Runtime.Single<Input>();
        var way = Vector2.Zero;
        foreach (var (key, letter, direction) in directions)
        {
            if (input.IsHeld(key) || input.IsHeld(letter))
                way += direction;
        }

        return way == Vector2.Zero || IsSkillAwaited || CanvasRoot.Current.Pointers.Focused is not null ? null : Vector2.Normalize(way);
    }

    private bool IsSteeredByKeys()
    {
        if (WayOfKeys() is not { } way)
            return false;
        if (finger is not null)
            LetGoOfJoystick();
        mbPress = true;
        SendHero(way, KnobReach);
        setControllerImageAlpha(false);
        return true;
    }

    /// <param name="distance">How far the knob shows it.</param>
    private void SendHero(Vector2 way, float distance)
    {
        UpdateControllerBtn(-way.X * distance, -way.Y * distance);
        if (Global.isAutoFight)
            enterManualState();
        if (mMainActor is not { } hero)
            return;
        Global.AutoRun = Global.AutoCommonAttack = false;
        hero.RunTo(new Vector3(way.X, 0, way.Y) * Way);
    }

    private void LetGoOfJoystick()
    {
        StopActorRun();
        RestJoystick();
    }

    private void RestJoystick()
    {
        (mbPress, finger) = (false, null);
        mController.LocalPosition = restingPlace;
        UpdateControllerBtn(0, 0);
        setControllerImageAlpha(true);
    }
}
