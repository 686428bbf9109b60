/*
 * Puts random pictures on an image until a given time has passed, then restores the one it began
 * with and sends "RandomImageEnd" to the given object.
 */
using Engine;

namespace Game;

/// <summary>Runs through pictures before it shows the right one.</summary>
public sealed class UGUI_EndlessTowerRandomImageComponent : Component
{
    private const double Moment = 0.01;

    public Picture[] mRandomsSprite = [];

    /// <param name="sendmessageobj">Hears "RandomImageEnd" when the right picture is there.</param>
    public void PlayerRandomAnimation(Image showImage, float duration, SceneObject sendmessageobj) =>
        Run(RandomImageAnimation(showImage, duration, sendmessageobj));

    protected override void OnDisable()
    {
        base.OnDisable();
        StopRoutines();
    }

    private IEnumerator<Wait?> RandomImageAnimation(Image showImage, float duration, SceneObject sendmessageobj)
    {
        // Read before the loop overwrites it, so the caller must have set the right picture before
        // the animation starts.
        var real = showImage.OverridePicture;
        var end = Runtime.Clock.Time + duration;
        while (Runtime.Clock.Time < end)
        {
            // The picture now on show is left out, so each step is a visible change; without
            // another one the image stays as it is.
            if (mRandomsSprite.Where(picture => picture != showImage.OverridePicture).ToArray() is { Length: > 0 } others)
                showImage.OverridePicture = others[Runtime.Random.Next(others.Length)];
            yield return Wait.Seconds(Moment);
        }

        showImage.OverridePicture = real;
        sendmessageobj.Send("RandomImageEnd");
    }
}
