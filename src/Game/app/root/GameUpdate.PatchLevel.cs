using System.Globalization;
using System.Text;

namespace Game;

public sealed partial class GameUpdate
{
    /// <summary>True when the patches up to a level were downloaded for this version of the game.</summary>
    public bool checkPatch(int patchVersion)
    {
        var file = Utils.GetDocumentPath() + "PatchVersion.txt";
        var installed = File.Exists(file) && Encoding.UTF8.GetString(Utils.ReadFile(file)).Split('|') is [var level, var version]
            && version == Global.version && int.TryParse(level, CultureInfo.InvariantCulture, out var number) ? number : 0;
        return installed >= patchVersion;
    }
}
