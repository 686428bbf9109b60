using System.Globalization;
using System.Numerics;
using Engine;

namespace Game;

/// <summary>
/// A button that the player fights with; its object is named after its key. A tap casts. Whoever holds it sees where the
/// skill goes, may turn it, and casts by letting go.
/// </summary>
public sealed class UGUI_FightUISkillElement : Component, IPress, IDrag
{
    private const double HoldTime = 0.5;
    private const float KnobReach = 70;
    private static readonly Color cooling = new(200 / 255f, 200 / 255f, 200 / 255f);

    /// <summary>The key: that of the object's name.</summary>
    public int nSkillID;
    public Image mSkillIcon = null!;
    public UGUI_FightUIColdDown mColdDown = null!;
    public Label mCDLabel = null!;
    public SceneObject mLock = null!;

    /// <summary>Shows while the skill is ready; it may begin with something that is seen once.</summary>
    public SceneObject? mColdDownOverEffect;

    /// <summary>What the player aims on, with its knob.</summary>
    public SceneObject? mBackground;
    public SceneObject? mJoyStick;

    private UGUI_FightUI? screen;
    private double fPressedTime;
    private bool bPressed;
    private Vector2? dragged;

    /// <summary>Where the player turned the skill to; none while it goes where the hero looks.</summary>
    private Quaternion? mAngle;
    private int shownSeconds = -1;

    /// <summary>The player sees where the skill goes.</summary>
    public bool isShowRange { get; set; }

    /// <summary>The last press was so long that letting go was no tap.</summary>
    public bool WasHeld { get; private set; }

    private bool IsLive => mSkillIcon.IsEnabled && nSkillID > 0;

    public void OnPointerDown(Pointer pointer)
    {
        WasHeld = false;
        screen?.canCast = true;
        if (IsLive)
        {
            (bPressed, fPressedTime) = (true, Clock.Time + HoldTime);
            screen?.BeginAiming();
            screen?.onShowSkillDesc(nSkillID);
            if (mColdDownOverEffect?.IsSwitchedOn == true)
                mBackground?.SetActive(true);
            mJoyStick?.LocalPosition = Vector3.Zero;
        }

        Object.LocalScale = new Vector3(0.8f);
    }

    public void OnPointerUp(Pointer pointer) => LetGo(casts: true);

    public void OnPointerCancel(Pointer pointer) => Cancel();

    public void OnBeginDrag(Pointer pointer)
    {
    }

    public void OnDrag(Pointer pointer)
    {
        dragged = pointer.CanvasPosition;
        TurnSkill();
    }

    public void OnEndDrag(Pointer pointer)
    {
    }

    /// <summary>Lets go without casting.</summary>
    public void Cancel()
    {
        if (nSkillID == 1)
            Global.AutoCommonAttack = false;
        LetGo(casts: false);
    }

    /// <summary>The hero for whom it is held doesn't act any more, so letting go does nothing.</summary>
    internal void Forget()
    {
        WasHeld = true;
        LetGo(casts: false);
    }

    /// <param name="remaining">The seconds until the skill is ready.</param>
    /// <param name="whole">The length of its cooldown.</param>
    internal void ShowCooldown(float remaining, float whole)
    {
        var isReady = remaining <= 0;
        mColdDown.fillAmount = isReady ? 0 : whole > 0 ? remaining / whole : 1;
        mColdDownOverEffect?.SetActive(isReady);
        ShowGrey(!isReady);
        ShowSeconds(isReady || whole <= 0 ? 0 : (int)(remaining + 1));
    }

    internal void ShowGrey(bool isGrey) => mSkillIcon.Color = isGrey ? cooling : Color.White;

    protected override void OnCreate()
    {
        screen = Object.GetInParents<UGUI_FightUI>();
        if (nSkillID == 0 && int.TryParse(Object.Name, CultureInfo.InvariantCulture, out var key))
            nSkillID = key;
    }

    protected override void OnFrame()
    {
        if (isShowRange && mAngle is null)
            screen?.AimAhead();
        if (!bPressed || Clock.Time <= fPressedTime)
            return;
        WasHeld = true;

        // Whoever holds the button of a skill that rests aims as soon as it is ready.
        if (IsLive)
            screen?.onShowSkillRange(nSkillID, this);
        bPressed = !isShowRange;
        TurnSkill();
    }

    protected override void OnDisable() => Cancel();

    /// <summary>Lets the skill go where the finger was dragged to, once that is seen.</summary>
    private void TurnSkill()
    {
        if (!isShowRange || dragged is not { } point || Global.isInGuideDungeon)
            return;
        var rect = Object.Get<Rect>()!;
        var way = point - rect.PointToCanvas(rect.Area.Center);
        if (way == Vector2.Zero)
            return;
        var direction = Vector2.Normalize(way);
        mJoyStick?.LocalPosition = new Vector3(direction * MathF.Min(way.Length(), KnobReach), 0);
        var angle = Turn.FromDegrees(0, MathF.Atan2(direction.X, direction.Y) * 180 / MathF.PI, 0);
        mAngle = angle;
        screen?.Aim(angle);
    }

    private void LetGo(bool casts)
    {
        if (IsLive)
        {
            bPressed = false;
            screen?.onHideSkillDesc();
            if (isShowRange)
            {
                screen?.HideSkillEffect();
                if (casts)
                    screen?.onClickSkillBtn(nSkillID, mAngle is not null, mAngle ?? Quaternion.Identity);
            }
        }

        (isShowRange, dragged, mAngle) = (false, null, null);

        Object.LocalScale = new Vector3(0.9f);
        mBackground?.SetActive(false);
    }

    private void ShowSeconds(int seconds)
    {
        if (seconds == shownSeconds)
            return;
        shownSeconds = seconds;
        mCDLabel.Text = seconds > 0 ? seconds.ToString(CultureInfo.InvariantCulture) : "";
    }
}
