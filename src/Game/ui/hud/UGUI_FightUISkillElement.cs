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
    private bool isDragState;
    private Quaternion mAngle = Quaternion.Identity;
    private int shownSeconds = -1;

    /// <summary>The player sees where the skill goes.</summary>
    public bool isShowRange { get; set; }

    /// <summary>The last press was so long that letting go was no tap.</summary>
    public bool WasHeld { get; private set; }

    private bool IsLive => mSkillIcon.IsEnabled && nSkillID > 0;

    public void OnPointerDown(Pointer pointer)
    {
        WasHeld = false;
        if (screen is not null)
            screen.canCast = true;
        if (IsLive)
        {
            (bPressed, fPressedTime) = (true, Clock.Time + HoldTime);
            screen?.BeginAiming();
            screen?.onShowSkillDesc(nSkillID);
            if (mColdDownOverEffect?.IsSwitchedOn == true)
                mBackground?.SetActive(true);
        }

        Object.LocalScale = new Vector3(0.8f);
    }

    public void OnPointerUp(Pointer pointer) => LetGo(casts: true);

    public void OnPointerCancel(Pointer pointer) => Cancel();

    public void OnBeginDrag(Pointer pointer) => isDragState = IsLive;

    public void OnDrag(Pointer pointer)
    {
        if (!IsLive || Clock.Time <= fPressedTime || Global.isInGuideDungeon)
            return;
        var rect = Object.Get<Rect>()!;
        var way = pointer.CanvasPosition - rect.PointToCanvas(rect.Area.Center);
        if (way == Vector2.Zero)
            return;
        var direction = Vector2.Normalize(way);
        if (mJoyStick is not null)
            mJoyStick.LocalPosition = new Vector3(direction * MathF.Min(way.Length(), KnobReach), 0);
        mAngle = Turn.FromDegrees(0, MathF.Atan2(direction.X, direction.Y) * 180 / MathF.PI, 0);
        screen?.Aim(mAngle);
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

    /// <param name="remaining">The seconds until the skill is ready.</param>
    /// <param name="whole">The length of its cooldown.</param>
    internal void ShowCooldown(float remaining, float whole)
    {
        var isReady = remaining <= 0;
        mColdDown.fillAmount = isReady ? 0 : whole > 0 ? remaining / whole : 1;
        mColdDownOverEffect?.SetActive(isReady);
        mSkillIcon.Color = isReady ? Color.White : cooling;
        ShowSeconds(isReady || whole <= 0 ? 0 : (int)(remaining + 1));
    }

    protected override void OnCreate()
    {
        screen = Object.GetInParents<UGUI_FightUI>();
        if (nSkillID == 0 && int.TryParse(Object.Name, CultureInfo.InvariantCulture, out var key))
            nSkillID = key;
    }

    protected override void OnFrame()
    {
        if (isShowRange && !isDragState)
            screen?.AimAhead();
        if (!bPressed || Clock.Time <= fPressedTime)
            return;
        bPressed = false;
        WasHeld = true;
        if (IsLive)
            screen?.onShowSkillRange(nSkillID, this);
    }

    protected override void OnDisable() => Cancel();

    private void LetGo(bool casts)
    {
        if (IsLive)
        {
            bPressed = false;
            if (screen is not null)
            {
                screen.HideSkillEffect();
                screen.onHideSkillDesc();
                if (isShowRange && casts)
                    screen.onClickSkillBtn(nSkillID, isDragState, isDragState ? mAngle : Quaternion.Identity);
            }

            isShowRange = isDragState = false;
        }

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
