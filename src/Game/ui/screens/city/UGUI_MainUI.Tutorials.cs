using System.Numerics;
using Engine;

namespace Game;

// The tutorials that begin here, and the show with which they unlock a button.
public partial class UGUI_MainUI
{
    /// <summary>Flies to a button that was unlocked.</summary>
    public SceneObject mUnlockEffect = null!;

    private readonly HashSet<UGUI_MainUIIconHide> unlocked = [];
    private Routine? lesson;

    /// <summary>Whether the player's level brings something that is taught in the city.</summary>
    internal static bool Teaches => IsTaught && FirstSteps.Due is null && Lesson.ComesWithLevel;

    /// <summary>Shows the buttons that the player has come to, and begins the tutorial that is due.</summary>
    public void setGuideData()
    {
        FirstSteps.PassWhatIsDone();
        ShowButtons();
        lesson?.Stop();
        if (IsTaught)
        {
            var step = FirstSteps.Due;
            if (step is not null)
                GuideStepBase.BeginOnce(step);
            lesson = WhileOpen.Run(this, GuideStepBase.InPeace(this, step is null ? Lesson.BeginNext : FirstSteps.Resume));
        }

        GuideData.Instance.SaveSystemOpenData();
    }

    /// <summary>Lets a button come into its colours.</summary>
    public IEnumerator<Wait?> showUnlockEffect(MainUIIconHideType eType)
    {
        if (Holders.ElementAtOrDefault((int)eType) is not { } holder)
            yield break;
        unlocked.Add(holder);
        holder.setHide(false);
        yield return null;
        var effect = mUnlockEffect.Clone(Object.Parent);
        effect.LocalPosition = Vector3.Zero;
        effect.SetActive(true);
        effect.SetParent(holder.Object.Parent);
        TweenPosition.Begin(effect, 0.3f, holder.Object.LocalPosition);
        yield return Wait.Seconds(2);
        setRightBottomHideBtnLineWidth(true);
        holder.setShow();
        effect.Destroy();
    }
}
