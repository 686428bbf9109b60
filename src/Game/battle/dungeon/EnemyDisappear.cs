using Engine;

namespace Game;

/// <summary>Lets a figure of a story disappear behind an effect, and then the script go on.</summary>
public sealed class EnemyDisappear : Component
{
    public void destroyNpc(SceneObject actor) => Run(Disappear(actor));

    private IEnumerator<Wait?> Disappear(SceneObject actor)
    {
        yield return Wait.Seconds(2.5);
        actor.Destroy();
        DungeonManager.Instance.onCurAnimOver();
        Object.DestroyAfter(1.5);
    }
}
