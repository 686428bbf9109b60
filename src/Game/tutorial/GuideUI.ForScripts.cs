/*
 * Darkens or frames the picture, glides the camera, and waits for time to pass or the hero to
 * move. Fades share mBlack and go on through the callback given to FadeBlack. Two requests only
 * set a flag at first: WatchPlayer looks for the hero's move, and OnFoundButton starts the team
 * leader animation once a button is lit.
 */
using System.Numerics;
using Engine;

namespace Game;

// Effects and waits that nothing in the game calls. Patch scripts lead players by them; each reports its end to the guide that runs.
public partial class GuideUI
{
    private const float BlackTime = 1;
    private const float BlinkTime = 0.4f;

    private static readonly Vector3 door = new(120, 17.9f, 103);

    public Image mBlack = null!;

    /// <summary>The bars that make a film of what is shown.</summary>
    public SceneObject mMovie = null!;
    public Button mSkipMovieButton = null!;

    /// <summary>
    /// Where the hero stood when CheckPlayerIsMove was called.
    /// </summary>
    private Vector3 playerInitPos;
    private bool bCheckPlayerPos;
    private SceneObject? mGuideTeamLeaderChangeAnimation;
    private bool needFindPlayTeamLeaderChangeAnimation;

    private static SceneObject? Hero => GameManager.Instance.mKeyBoardEvent.OrNone()?.mPlayer.OrNone()?.Object;

    /// <summary>
    /// The black stays when the fade is over, until something such as StopMovieModel hides it.
    /// </summary>
    public void PlayerScreenToBlack() => FadeBlack(1, BlackTime, ToBlackEnd);

    public void ToBlackEnd()
    {
        GuideManager.Instance.TryCompleteGuide("BlackScreen");
        Battle.Current?.GuideFight?.CloseFight();
    }

    public void PlayerScreenBlink()
    {
        ClearForNextStepGuide();
        mMaskPanel.SetActive(false);
        // The way back starts only when the first fade has finished, so ToBlinkEnd comes after two
        // times 0.4 seconds.
        FadeBlack(1, BlinkTime, () => FadeBlack(0, BlinkTime, ToBlinkEnd));
    }

    public void ToBlinkEnd()
    {
        // Time runs normally again before the guide is completed, so that what follows starts at
        // full speed.
        Clock.TimeScale = 1;
        GuideManager.Instance.TryCompleteGuide("Blink");
        StopMovieModel();
    }

    public void PlayerMovie() => mMovie.SetActive(true);

    public void StopMovieModel()
    {
        mMovie.SetActive(false);
        mBlack.SetActive(false);
    }

    public void SkipMovie()
    {
        mSkipMovieButton.SetActive(false);
        StopMovieModel();
    }

    /// <summary>True while the window covers the scene with an effect of its own.</summary>
    public bool IsPlayingMovie() => mMovie.IsActive || mBlack.Object.IsActive;

    /// <summary>Lets the camera glide to a place at its present height.</summary>
    public void MoveMainCamera(int x, int z, float duration)
    {
        if (SceneManager.Instance.mGameCamera?.Object is { } camera)
            Global.cameraMover.SetGuideCameraMove(Object, new Vector3(x, camera.Position.Y, z), duration, nameof(OnAnimationEnd));
    }

    /// <summary>
    /// Handed over by name in MoveMainCamera, so a search for direct calls finds none.
    /// </summary>
    public void OnAnimationEnd(object tween) => GuideManager.Instance.TryCompleteGuide("MoveMobaCamera");

    public void CreateDoorAnimation()
    {
        Global.GuideLockActorMove = false;
        Global.cameraMover.SetGuideCameraMove(Object, door, 2, "");
    }

    public void CameraBackToPlayer()
    {
        Global.GuideLockActorMove = false;
        DungeonManager.Instance.mainCharacter = Battle.Root?.Find("Player");
        GuideManager.Instance.TryCompleteGuide("CameraToPlayer");
    }

    /// <summary>
    /// Dividing by 1000.0 keeps fractions: 1500 waits 1.5 seconds.
    /// </summary>
    public void WaitMillisecond(int millisecond) => Run(Report(millisecond / 1000.0));

    /// <summary>Waits until the player has moved their hero.</summary>
    public void CheckPlayerIsMove()
    {
        playerInitPos = Hero?.Position ?? Vector3.Zero;
        bCheckPlayerPos = true;
    }

    public void PlayeGuideTeamLeaderChangezAnimation() => needFindPlayTeamLeaderChangeAnimation = true;

    public void EndGuideTeamLeaderChangeAnimation() => mGuideTeamLeaderChangeAnimation?.SetActive(false);

    private static IEnumerator<Wait?> Report(double seconds)
    {
        yield return Wait.Seconds(seconds);
        GuideManager.Instance.TryCompleteGuide("WaitMillisecond");
    }

    private void FadeBlack(float alpha, float seconds, Action finished)
    {
        // Black that is already shown keeps its alpha. The second half of a blink thus starts from
        // full black, while a new fade starts clear.
        if (!mBlack.Object.IsActive)
            mBlack.Color = Color.White.WithAlpha(0);
        mBlack.SetActive(true);
        TweenAlpha.Begin(mBlack.Object, seconds, alpha).Finished += finished;
    }

    private void WatchPlayer()
    {
        // The wait lapses as soon as no guide runs.
        bCheckPlayerPos = GuideManager.Instance.currentGuide is not null;
        if (!bCheckPlayerPos || Hero is not { } hero || hero.Position == playerInitPos)
            return;
        // Cleared before the report, because completing the guide may lead to another
        // CheckPlayerIsMove, whose flag would otherwise be lost.
        bCheckPlayerPos = false;
        GuideManager.Instance.TryCompleteGuide("GuidePointRocker");
    }

    private void StartGuideTeamLeaderChangeAnimation(SceneObject button)
    {
        // One request serves one button; the next that is lit starts nothing.
        needFindPlayTeamLeaderChangeAnimation = false;
        mGuideTeamLeaderChangeAnimation = button.Child("GuideAnimation");
        mGuideTeamLeaderChangeAnimation?.SetActive(true);
    }
}
