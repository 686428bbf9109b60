using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>The stage on which new heroes come through a gate, and the camera that watches it.</summary>
public sealed class HeroGate : Component
{
    private const float PassageTime = 9;
    private const float WalkTime = 0.9f;

    private static readonly Vector3 beforeGate = new(0, 2.1f, -5.6f);
    private static readonly Vector3 closedDoor = new(270, 24.5f, 0);
    private static readonly Vector3 openDoor = new(270, 130, 0);

    /// <summary>Where a hero comes to stand.</summary>
    public SceneObject mPlace = null!;

    /// <summary>Shines on heroes, by their grade.</summary>
    public SceneObject[] mLights = [];

    public carddrawSound mSound = null!;

    /// <summary>Rests, or goes slowly towards the gate while that opens.</summary>
    public Animator mCamera = null!;

    private Vector3 cameraPlace;
    private Vector3 beforeHero;
    private float passed;
    private bool isHeroThere;

    /// <summary>Lets a hero walk out of the gate and greet.</summary>
    /// <param name="height">The taller the hero is, the farther the camera stays.</param>
    public IEnumerator<Wait?> Enter(SceneObject hero, int grade, float height)
    {
        beforeHero = mPlace.Parent!.LocalPosition + new Vector3(0, 0.48f * height, -2.1f * height);
        for (var i = 0; i < mLights.Length; i++)
            mLights[i].SetActive(i == grade);
        (isHeroThere, passed) = (true, 0);
        var figures = hero.GetInChildren<Animator>().ToArray();
        foreach (var figure in figures)
            figure.Play("walk");
        TweenPosition.Begin(mPlace, WalkTime, Vector3.Zero).from = new Vector3(0, 0, 2.8f);
        yield return Wait.Seconds(WalkTime);
        mSound.PlayCardDrop(grade);
        foreach (var figure in figures)
            figure.Play("Special");
    }

    /// <summary>Lets a hero come as soon as the figure is there.</summary>
    public IEnumerator<Wait?> Receive(UGUI_HeroModleInUI view, int heroID, int grade)
    {
        yield return Wait.Until(() => view.HeroObj is not null);
        if (view.HeroObj is { } figure)
            Run(Enter(figure, grade, CardsOutputSet.Instance.GetCardOutput(heroID).ActorHeightOffset));
    }

    /// <summary>Turns the door at once.</summary>
    public void Turn(bool isOpen)
    {
        Global.mDrawDoor?.Get<TweenRotation>()?.Destroy();
        Global.mDrawDoor?.LocalDegrees = isOpen ? openDoor : closedDoor;
    }

    /// <summary>Opens the door in that many seconds.</summary>
    public void Open(float seconds)
    {
        if (Global.mDrawDoor is { } door)
            TweenRotation.Begin(door, seconds, openDoor).from = closedDoor;
    }

    /// <summary>The hero has gone.</summary>
    public void Darken()
    {
        StopRoutines();
        isHeroThere = false;
        foreach (var light in mLights)
            light.SetActive(false);
    }

    protected override void OnCreate() => cameraPlace = mCamera.Object.LocalPosition;

    protected override void OnFrame()
    {
        var isPassing = mCamera.StateName != "Idle";
        passed = isPassing || isHeroThere ? passed + (float)Clock.Delta : 0;
        var way = Math.Min(1, passed / (isPassing ? PassageTime : WalkTime));
        mCamera.Object.LocalPosition = Vector3.Lerp(cameraPlace, isPassing ? beforeGate : beforeHero, way * way * (3 - 2 * way));
    }
}
