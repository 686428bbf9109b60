using System.Numerics;
using Engine;

namespace Game;

/// <summary>Fights, but at given times breaks off and runs to the next of its refuges.</summary>
public sealed class AIEscapeBoss : AIOnCharacter
{
    private const float Nearness = 0.2f;
    private const int Patience = 2;

    private double beginTime;
    private List<Vector3> mEscapePoints = [];
    private List<int> mEscapeTimes = [];
    private Vector3? mCurrentTargetPoint;
    private Vector3? setOffFrom;
    private int standstills;

    /// <summary>On the way to a refuge.</summary>
    public bool isEscape { get; private set; }

    /// <param name="escapePoints">Each is taken off the list once the boss has left it behind.</param>
    public void SetEscapePoints(List<Vector3> escapePoints)
    {
        mEscapePoints = escapePoints;
        if (escapePoints.Count > 0)
            mCurrentTargetPoint ??= escapePoints[0];
    }

    /// <param name="escapeTime">The seconds between one escape and the next.</param>
    public void SetEscapeTimeStep(List<int> escapeTime) => mEscapeTimes = escapeTime;

    /// <summary>Sends the boss to its next refuge. Without one it fights on.</summary>
    public void BeginEscape() => isEscape = mCurrentTargetPoint is not null;

    public void CheckTime()
    {
        if (!isEscape && mEscapeTimes.Count > 0 && Clock.Time > beginTime + mEscapeTimes[0])
            BeginEscape();
    }

    public void EscapeMove()
    {
        if (mCurrentTargetPoint is not { } point || mActor is not { CanMove: true } actor || !actor.IsNoAttackAction() || !mAIMoveModule.IsStop())
            return;
        var place = Object.Position;

        // Who gets no further has arrived: a refuge may lie where nobody can stand.
        standstills = setOffFrom is { } before && IsNear(place, before) ? standstills + 1 : 0;
        if (IsNear(place, point) || standstills > Patience)
        {
            OnArrive();
            return;
        }

        SetAIActionCD(0.5f);
        setOffFrom = place;
        Log.Info($"Escape to  {point}");
        AIMove(point);
    }

    public void OnArrive()
    {
        isEscape = false;
        setOffFrom = null;
        if (mEscapePoints.Count > 1)
        {
            mEscapePoints.RemoveAt(0);
            mCurrentTargetPoint = mEscapePoints[0];
        }

        if (mEscapeTimes.Count == 0)
            return;
        beginTime += mEscapeTimes[0];
        mEscapeTimes.RemoveAt(0);
    }

    public override void AILogic()
    {
        CheckTime();
        if (isEscape)
            EscapeMove();
        else
            base.AILogic();
    }

    protected override void OnStart()
    {
        base.OnStart();
        beginTime = Clock.Time;
    }

    private static bool IsNear(Vector3 place, Vector3 other) =>
        Vector2.Distance(new Vector2(place.X, place.Z), new Vector2(other.X, other.Z)) < Nearness;
}
