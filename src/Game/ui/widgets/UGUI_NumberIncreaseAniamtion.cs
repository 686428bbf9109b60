using System.Globalization;
using Engine;

namespace Game;

/// <summary>Lets numbers run from what they were to what they are now.</summary>
public sealed class UGUI_NumberIncreaseAniamtion : Component
{
    /// <summary>One label a number.</summary>
    public Label[] changeText = [];

    /// <summary>Shown while the numbers run.</summary>
    public SceneObject? mUpdatingFlag;

    /// <summary>Is told of the end.</summary>
    public SceneObject? mSendMessageObject;
    public string OnFinishCallBackName = "NumberIncreaseEnd";

    private readonly TweenValue tween = new();
    private int[] mSrcValues = [];
    private int[] mDestValues = [];

    /// <summary>Keeps a change to be played later.</summary>
    public void SaveChangeData(int[] srcValues, int[] destValuse) => (mSrcValues, mDestValues) = (srcValues, destValuse);

    /// <summary>Plays the change that was kept.</summary>
    public void PlayerUseSaveData(float druation)
    {
        mUpdatingFlag?.SetActive(true);
        tween.StartTween(0, 1, druation);
    }

    public void PlayerAnimation(int[] srcValues, int[] destValuse, float druation)
    {
        SaveChangeData(srcValues, destValuse);
        PlayerUseSaveData(druation);
    }

    public void OnEnd()
    {
        mUpdatingFlag?.SetActive(false);
        if (mSendMessageObject.Exists())
            mSendMessageObject.Send(OnFinishCallBackName);
    }

    protected override void OnCreate()
    {
        mUpdatingFlag?.SetActive(false);
        (tween.mSendMessageObject, tween.OnFinishCallBackName) = (Object, nameof(OnEnd));
    }

    protected override void OnStep()
    {
        if (!tween.IsRun)
            return;
        tween.Update();
        foreach (var (label, (from, to)) in changeText.Zip(mSrcValues.Zip(mDestValues)))
            label.Text = ((int)(from + tween.Value * ((long)to - from))).ToString(CultureInfo.InvariantCulture);
    }

    protected override void OnDisable() => tween.Stop();
}
