using ClientCore;
using Engine;

namespace Game;

// What open windows were told is asked anew when it may have changed unseen: after a lost connection, and at midnight.
public sealed partial class UIManager
{
    /// <summary>Notes for each window what it was told.</summary>
    internal static void NoteAnswers(Client client) => client.OnHeard += static (question, listener) =>
    {
        if ((listener as Component)?.Object.GetInParents<UIBase>() is not { } window)
            return;
        window.Heard.Remove(question.Subject);
        window.Heard.Add(question.Subject, question);
    };

    private void AskAnew()
    {
        foreach (var question in mLoadedUI.Values.Where(static window => window is { IsDestroyed: false, Object.IsActive: true, AsksAnew: true })
            .SelectMany(static window => window.Heard.Values)
            .DistinctBy(static question => question.Subject).ToList())
            GameUpdate.Instance.Client?.Send(question);
    }
}
