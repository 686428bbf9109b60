using Engine;

namespace Game;

/// <summary>Something heavy falls when the player's hero comes here.</summary>
public sealed class GuideTriggerPointAnimationActive : GuideTrigger
{
    private const double Shock = 0.3;

    /// <summary>Rests until it is to play.</summary>
    public Animator mAnimation = null!;
    public SceneObject mEffect = null!;
    public AudioSource mAudio = null!;

    /// <summary>Lets it fall once more, whoever is here.</summary>
    public bool test;

    protected override void OnReached(ActorBase hero) => Run(Fall());

    protected override void OnFrame()
    {
        if (!test)
            return;
        test = false;
        Run(Fall());
    }

    private IEnumerator<Wait?> Fall()
    {
        mAudio.PlaySound();
        SceneManager.Instance.mGameCamera?.playGuideShakeAnimation();
        yield return Wait.Seconds(Shock);
        mEffect.SetActive(true);
        mAnimation.IsEnabled = true;
    }
}
