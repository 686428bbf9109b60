using System.Numerics;
using Engine;

namespace Game;

/// <summary>The view of a battle: it follows the player's hero and moves where scripts send it.</summary>
public sealed partial class CameraManager
{
    private const float MoveTime = 1.2f;

    /// <summary>Degrees by which the opening returns to its own in a physics step.</summary>
    private const float OpeningStep = 0.2f;

    /// <summary>Nobody sees the view go less than that. It shall come to rest, for then drawing is cheap.</summary>
    private const float LeastWay = 0.005f;

    private readonly Runtime runtime = Runtime.Current;
    private FightFrame frame = new();

    /// <summary>Tells whether the view follows from now on. What floats over a fight has no place in what scripts show.</summary>
    internal event Action<bool>? FollowChanged;

    public static CameraManager Instance => Runtime.Current.Single<CameraManager>();

    /// <summary>The opening in degrees.</summary>
    public int mFieldView { get; set; } = 40;

    /// <summary>How far the view stands to the left of what it shows, above it and behind it.</summary>
    public float mOffsetX { get; set; }

    /// <inheritdoc cref="mOffsetX"/>
    public float mOffsetY { get; set; } = 5.7f;

    /// <inheritdoc cref="mOffsetX"/>
    public float mOffsetZ { get; set; } = 10;

    /// <summary>How steeply the view looks down, in degrees.</summary>
    public float mAngle { get; set; } = 26;

    /// <summary>Lets the view follow the player's hero. It doesn't while a script shows something.</summary>
    public bool mCameraFollow
    {
        get;
        set
        {
            field = value;
            FollowChanged?.Invoke(value);
        }
    } = true;

    /// <summary>Off, the view neither moves nor ends a slow motion by itself.</summary>
    public bool IsAutoUpdate { get; set; } = true;

    /// <summary>Somebody fights in the picture. Whatever points elsewhere can wait, and what is said stands where he isn't.</summary>
    public static bool ShowsFight
    {
        get
        {
            foreach (var unit in LiveUnits.Current)
            {
                if (unit is { mIsAlive: true, IsFighting: true } && Shows(unit.Object.Position))
                    return true;
            }

            return false;
        }
    }

    private static GameCamera? Rig => SceneManager.Instance.mGameCamera;

    /// <summary>The hero to follow; none while units may not act by themselves.</summary>
    private static SceneObject? Followed => Global.OpenAI ? Battle.Current?.mainCharacter.OrNone() : null;

    /// <summary>Whether a place is in the picture.</summary>
    public static bool Shows(Vector3 place) => Camera.Main?.ToView(place) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 };

    /// <summary>Begins anew on another map.</summary>
    public void InitCameraSet()
    {
        EndSlowMotion();
        IsAutoUpdate = true;
        if (Rig is { } rig)
            (mOffsetY, mOffsetZ, mAngle) = (rig.Height, rig.Distance, rig.Angle);
        mScreenMove = Rig?.Get<ScreenMove>();
        if (mScreenMove is { } mover)
            mover.IsEnabled = false;
    }

    /// <summary>The work of every physics step.</summary>
    public void FixedUpdate()
    {
        if (!IsAutoUpdate || Rig is null || IsLastHitState)
            return;
        if (mCameraFollow)
        {
            if (Global.recordVideoState)
                updateRecordCamera();
            else
                updateCamera();
        }

        if (camShake)
            CamShakeUpdate();
        if (isShakeChildCamera)
            CamShakeChildUpdate();
    }

    /// <summary>The work of every frame.</summary>
    public void Update()
    {
        LookThrough();
        if (IsAutoUpdate)
            EndLastHit();
    }

    public void updateCamera()
    {
        if (Followed is not { } hero)
            return;
        Follow(frame.Follow(hero.Position, hero.Get<AIOnCharacter>() is null, Framing, mFieldView, runtime.Clock.Delta));
    }

    /// <summary>Follows as films of the game show it: from above.</summary>
    public void updateRecordCamera() => Follow(FilmFraming);

    /// <summary>Looks at a point of the ground.</summary>
    public void setCameraPosition(Vector3 position)
    {
        var (offset, angle) = Framing;
        Place(position + offset, angle);
    }

    /// <summary>Puts the view itself at a point.</summary>
    public void setCameraPositionByPoint(Vector3 position) => Place(position, mAngle);

    /// <summary>Where the view wants to be; zero while it follows nobody.</summary>
    public Vector3 GetTargetCameraPos() => Rig is not null && Followed is { } hero ? hero.Position + Framing.Offset : Vector3.Zero;

    /// <param name="delay">How long it takes.</param>
    public void tweenCameraToPosition(Vector3 position, float delay) => MoveTo(position + Framing.Offset, delay);

    /// <summary>Goes to another hero. It still follows, if it does.</summary>
    public void moveToCurRole(Vector3 position)
    {
        MoveTo(position + Framing.Offset, MoveTime);
        TurnTo(new Vector3(mAngle, 0, 0), MoveTime);
    }

    /// <summary>Moves the view itself to a point, and follows nobody any more.</summary>
    /// <param name="rRotaion">In degrees.</param>
    /// <param name="obj">Is told of the end by "OnAnimationEnd".</param>
    public void setCameraMoveTo(Vector3 vPos, Vector3 rRotaion, SceneObject? obj, float duration)
    {
        mCameraFollow = false;
        MoveTo(vPos, duration, obj);
        TurnTo(rRotaion, duration);
    }

    /// <inheritdoc cref="setCameraMoveTo(Vector3, Vector3, SceneObject?, float)"/>
    public void setCameraMoveTo(Vector3 vPos, SceneObject? obj)
    {
        mCameraFollow = false;
        MoveTo(vPos, MoveTime, obj);
    }

    public void SetCameraLookAtObj(SceneObject transForm) => Rig?.Object.LookAt(transForm.Position);

    private (Vector3 Offset, float Angle) Framing => (new Vector3(-mOffsetX, mOffsetY, -mOffsetZ), mAngle);

    private static (Vector3 Offset, float Angle) FilmFraming => (new Vector3(0, 7.728f, -9.12f), 37.6f);

    /// <summary>Walls before a unit are seen through, and so is whoever hides much of the hero.</summary>
    private static void LookThrough()
    {
        var eye = Rig?.Object.Position;
        var hero = Followed?.Get<ActorBase>();
        foreach (var unit in LiveUnits.Current)
            unit.Visibility.Refresh(eye, hero);
    }

    private void Follow((Vector3 Offset, float Angle) framing)
    {
        if (Rig is not { } rig || Followed is not { } hero)
            return;
        framing = Within(rig.Room, hero.Position, framing);
        rig.fieldOfView += Math.Clamp(mFieldView - rig.fieldOfView, -OpeningStep, OpeningStep);
        var aim = hero.Position + framing.Offset;
        var share = Vector3.Distance(rig.Object.Position, aim) < LeastWay ? 1 : MathF.Min(1, runtime.Clock.Delta * 10);
        rig.Object.Position = Vector3.Lerp(rig.Object.Position, aim, share);
        rig.Object.Rotation = Quaternion.Slerp(rig.Object.Rotation, Turn.FromDegrees(framing.Angle, 0, 0), share);
        camShakeShift *= 1 - share;
    }

    /// <summary>Goes aside only where there is room, and where there is none behind the hero, steps nearer to him and looks down more steeply.</summary>
    private static (Vector3 Offset, float Angle) Within(float room, Vector3 hero, (Vector3 Offset, float Angle) framing)
    {
        if (room <= 0)
            return framing;
        var inside = framing.Offset;
        var last = -Edge(hero.X) - hero.Z;
        if (inside.Z < last)
            inside.Z = MathF.Min(last, -1);
        var side = Edge(hero.Z + inside.Z);
        inside.X = Math.Clamp(hero.X + inside.X, -side, side) - hero.X;
        return (inside, framing.Angle + SlopeOf(inside) - SlopeOf(framing.Offset));

        float Edge(float across) => MathF.Sqrt(MathF.Max(0, room * room - across * across));

        static float SlopeOf(Vector3 offset) => MathF.Atan2(offset.Y, -offset.Z) * 180 / MathF.PI;
    }

    private void Place(Vector3 position, float angle)
    {
        if (Rig is not { } rig)
            return;
        StopMoving(rig.Object);
        frame = new();
        (rig.Object.Position, rig.Object.Rotation) = (position, Turn.FromDegrees(angle, 0, 0));
        rig.fieldOfView = mFieldView;
        camShakeShift = default;
        rig.Object.Snap();
    }

    private static void MoveTo(Vector3 position, float duration, SceneObject? told = null)
    {
        if (Rig is not { } rig)
            return;
        var tween = TweenWorldPosition.Begin(rig.Object, duration, position);
        (tween.Receiver, tween.FinishMessage) = (told, "OnAnimationEnd");
    }

    /// <summary>Turns the shorter way around each axis.</summary>
    private static void TurnTo(Vector3 degrees, float duration)
    {
        if (Rig is not { } rig)
            return;
        var turns = (rig.Object.LocalDegrees - degrees) / 360;
        TweenRotation.Begin(rig.Object, duration, degrees + 360 * new Vector3(MathF.Round(turns.X), MathF.Round(turns.Y), MathF.Round(turns.Z)));
    }

    private static void StopMoving(SceneObject rig)
    {
        if (rig.Get<TweenWorldPosition>() is { } move)
            move.IsEnabled = false;
        if (rig.Get<TweenRotation>() is { } turn)
            turn.IsEnabled = false;
    }
}
