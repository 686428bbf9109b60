using Engine;

namespace Game;

/// <summary>A floor whose traps take turns. Each shows where it will come up, bites for a while, and is gone.</summary>
public sealed class LooseTiles : Component
{
    /// <summary>In seconds.</summary>
    public float Warning = 1.6f;
    public float Biting = 2.4f;

    /// <summary>The numbered traps, and what is seen before each of them comes up.</summary>
    public SceneObject[] mTraps = [];
    public SceneObject[] mMarks = [];

    protected override void OnStart() => Run(TakeTurns());

    private IEnumerator<Wait?> TakeTurns()
    {
        for (var turn = 0; ; turn = (turn + 1) % mTraps.Length)
        {
            // A battle that begins shows all of them.
            foreach (var trap in mTraps)
                trap.SetActive(false);
            mMarks[turn].SetActive(true);
            yield return Wait.Seconds(Warning);
            mMarks[turn].SetActive(false);
            mTraps[turn].SetActive(true);
            yield return Wait.Seconds(Biting);
        }
    }
}
