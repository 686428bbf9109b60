using ClientCore;
using Engine;

namespace Game;

/// <summary>The rules for a name that a player has typed, as they are told.</summary>
internal static class NewName
{
    public const string Refusal = "The name does not meet the requirement! Failed to create!";

    /// <summary>Asks the server for the name in a field, without the spaces around it; otherwise tells what is wrong with it. The player can go on typing.</summary>
    /// <param name="ask">False when nothing could be sent.</param>
    /// <param name="unfit">Said of a name that can't be one.</param>
    public static void Send(InputField field, Func<string, bool> ask, string unfit = Refusal)
    {
        var name = field.Text = field.Text.Trim();
        field.Focus();
        var refusal = name.Length == 0 ? "Please input your name."
            : !PlayerNames.HasGoodLength(name) ? "Name must be 3-16 characters."
            : !PlayerNames.SuitsPlayer(name) || !ask(name) ? unfit
            : null;
        if (refusal is not null)
            Message.Instance.sendNotice(refusal);
    }
}
