using Engine;

namespace Game;

/// <summary>Lets a hero who is only looked at show off now and then.</summary>
public sealed class HeroAnimations : Component
{
    private const double intervalTimeBetweenTwoAnimation = 3;

    private static readonly int UIAnim = AnimatorGraph.ParameterId("UIAnim");
    private static readonly int UIAnimTrigger = AnimatorGraph.ParameterId("UIAnimTrigger");

    /// <summary>Two figures, who move together.</summary>
    public bool isCoupleHero;

    public AudioSource? mVoice;

    private List<Animator> mAnimators = [];
    private double? theTimeLastPlayAnimation;

    /// <summary>Plays the special movement, unless that was done a moment ago.</summary>
    public void RandomPlaySingleAnimation(bool isPlayAudio)
    {
        if (Clock.Time - theTimeLastPlayAnimation < intervalTimeBetweenTwoAnimation)
            return;
        theTimeLastPlayAnimation = Clock.Time;
        foreach (var animator in mAnimators)
        {
            animator.SetInt(UIAnim, 1);
            animator.SetInt(UIAnimTrigger, 1);
        }

        if (isPlayAudio && mAnimators.Count > 0)
            mVoice.PlaySound();
    }

    protected override void OnCreate() =>
        mAnimators = isCoupleHero ? [.. Object.GetInChildren<Animator>()] : Get<Animator>() is { } animator ? [animator] : [];
}
