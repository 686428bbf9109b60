/*
 * Draws one place of the selection and runs what moves in it: a countdown while its side chooses,
 * and a short effect once the choice is settled. Attach is called again for each change and
 * compares the new state with mType to decide whether the routines must change.
 */
using ClientCore;
using Engine;
using static Game.UGUI_PvPSelectRoleFightUI;

namespace Game;

/// <summary>A place in the order of a side's heroes.</summary>
public sealed class UGUI_PvPSelectRoleElement : Component
{
    private const float EffectTime = 1;

    public Label mRoleVemtText = null!;
    public Label mWaitTimeText = null!;
    public Image mUnChooseImage = null!;
    public Image mChooseImage = null!;
    public Image mClockImage = null!;
    public UGUI_BaseHeroTipsGrid mHeroInfoElement = null!;

    /// <summary>Shines when a choice is made.</summary>
    public SceneObject mEffect = null!;

    public StateType mType { get; private set; }

    /// <param name="info">The hero who has been chosen, or whom the player looks at; none before that.</param>
    public void Attach(BattleGame.ActorInfo? info, StateType state)
    {
        var before = mType;
        mType = state;
        mUnChooseImage.SetActive(state != StateType.chooseType);
        mChooseImage.SetActive(state == StateType.chooseType);
        mClockImage.SetActive(state == StateType.chooseType);
        mHeroInfoElement.SetActive(info is not null);
        mRoleVemtText.Text = info is null ? "" : $"Vemt {info.BattlePoint:N0}";
        if (info is not null)
            mHeroInfoElement.Attach(info);
        // Looking at another hero in the same turn attaches with chooseType again; returning here
        // keeps the countdown from starting over.
        if (state == before)
            return;
        // A stopped showEffect never reaches its last line, so the effect has to be hidden here.
        StopRoutines();
        mEffect.SetActive(false);
        if (state == StateType.chooseType)
            Run(SetTimeCutDown());
        else if (before == StateType.chooseType && state == StateType.OkType)
            Run(showEffect());
    }

    /// <summary>The choice is on its way.</summary>
    public void stopCutDown() => StopRoutine(nameof(SetTimeCutDown));

    private IEnumerator<Wait?> SetTimeCutDown()
    {
        // A ChoiceTime of 3 shows 3, 2, 1 and 0, a second each. Then the 0 stays; running out
        // sends no choice from here.
        for (var left = BattleManager.Instance.ChoiceTime; left >= 0; left--)
        {
            mWaitTimeText.Text = $"{left}";
            yield return Wait.Seconds(1);
        }
    }

    private IEnumerator<Wait?> showEffect()
    {
        mEffect.SetActive(true);
        yield return Wait.Seconds(EffectTime);
        mEffect.SetActive(false);
    }
}
