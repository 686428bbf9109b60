using Engine;

namespace Game;

// What nobody waits for, such as news of the server.
public sealed partial class GameUpdate
{
    /// <summary>Tells something that would cover a fight: whoever is away finds it when he is back in the city.</summary>
    internal void TellAtHome(Action tell)
    {
        session.Run(this, Tell());

        IEnumerator<Wait?> Tell()
        {
            yield return Wait.Until(static () => !SceneManager.Instance.IsAway);
            tell();
        }
    }
}
