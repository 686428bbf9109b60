using ClientCore;
using Engine;

namespace Game;

// What open windows were told is asked anew when it may have changed unseen: after a lost connection, and at midnight.
public sealed partial class UIManager
{
    /// <summary>Those that were asked anew last.</summary>
    private List<Inquiry> anew = [];

    /// <summary>Notes for each window what it was told.</summary>
    internal static void NoteAnswers(Client client) => client.OnHeard += listener =>
    {
        if (client.Question is not Inquiry question || (listener as Component)?.Object.GetInParents<UIBase>() is not { } window)
            return;
        window.Heard.Remove(question.Subject);
        window.Heard.Add(question.Subject, question);
    };

    /// <summary>
    /// For an answer that opens its page: whether the player is on that page, or has just asked for it. What is told anew fills pages and opens none.
    /// </summary>
    internal bool MayOpen(SceneObject page) => page.IsSwitchedOn || GameUpdate.Find()?.Client?.Question is not Inquiry question || !anew.Contains(question);

    /// <summary>For an answer that is needed once, such as what a window opens with. It isn't told anew.</summary>
    internal void TellOnce()
    {
        if (GameUpdate.Find()?.Client?.Question is not Inquiry question)
            return;
        foreach (var window in mLoadedUI.Values)
            window.Heard.Remove(question.Subject);
    }

    private void AskAnew()
    {
        anew = [.. mLoadedUI.Values.Where(static window => window is { IsDestroyed: false, Object.IsActive: true, AsksAnew: true })
            .SelectMany(static window => window.Heard.Values)
            .DistinctBy(static question => question.Subject)];
        foreach (var question in anew)
            GameUpdate.Instance.Client?.Send(question);
    }
}
