/*
 * Keeps the chosen effect of each hero in a text file for each player, with lines such as "12|3"
 * for hero 12 and effect 3. The name of the file is worked out from the current player on each
 * use, so the player must be known before loading or saving.
 */
using System.Globalization;
using Engine;

namespace Game;

public sealed partial class GameUpdate
{
    private static string HalidomEffectFile => $"{Utils.GetDocumentPath()}halidomEffect_{DataFolder.NameFor(Global.player?.UUID ?? "")}.txt";

    /// <summary>Reads which artifact effect the player chose for each hero.</summary>
    public void LoadCardHalidomEffectSettings()
    {
        // Cleared before the file is looked for, so that a missing file leaves no choices of
        // another player behind.
        Global.cardHalidomEffectDictionary.Clear();
        if (PlayerFile.ReadAt(HalidomEffectFile) is not { } text)
            return;
        foreach (var line in text.Replace("\r", "").Split('\n'))
        {
            // This also skips the empty piece after the last line break without logging it.
            if (line.Split('|') is not [var card, var effect, ..])
                continue;
            if (int.TryParse(card, CultureInfo.InvariantCulture, out var cardID) && int.TryParse(effect, CultureInfo.InvariantCulture, out var effectID))
                Global.cardHalidomEffectDictionary[cardID] = effectID;
            else
                Log.Error($"{HalidomEffectFile}: \"{line}\" names no hero and effect");
        }
    }

    public void SaveCardHalidomEffectSettings() =>
        PlayerFile.WriteAt(HalidomEffectFile, string.Concat(Global.cardHalidomEffectDictionary.Select(static e => $"{e.Key}|{e.Value}\n")));
}
