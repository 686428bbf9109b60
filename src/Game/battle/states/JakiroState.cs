/*
 * Sums the counts of all addState calls and shows the total as an icon without time, until
 * clearState or Undo takes both away.
 */
namespace Game;

/// <summary>Counts for the kit that put it on, without an end.</summary>
public class JakiroState : StateBase
{
    private int mSkillID;

    public int mCount { get; private set; }

    public void addState(int skillID, int nCount)
    {
        if (!IsDecidedHere())
            return;
        mSkillID = skillID;
        // Adding 2 and then 3 shows 5.
        mCount += nCount;
        Begin(StateKind.Debuff, float.PositiveInfinity);
        Actor?.addDebuffNoTime(skillID, mCount);
    }

    public void clearState()
    {
        mCount = 0;
        Actor?.removeDebuffNoTime(mSkillID);
    }

    protected override void Undo() => clearState();
}
