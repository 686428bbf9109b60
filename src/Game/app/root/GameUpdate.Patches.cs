using System.Globalization;
using System.Text;
using Engine;

namespace Game;

/// <summary>The patch script, and how far the content is patched.</summary>
public sealed partial class GameUpdate
{
    /// <summary>The signed patch script among the game's files, where downloads leave it.</summary>
    public const string PatchFile = "Documents/Raw/patch.txt";

    private const string EntryFunction = "Patch.install";
    private const string UndoFunction = "Patch.remove";

    /// <summary>Runs the patch script if there is one.</summary>
    public void Startup()
    {
        if (Global.luaEnv is { } lua)
            Attempt(() => RunPatchScript(lua));
    }

    /// <summary>True when patches up to that level are installed for this version of the game.</summary>
    public bool checkPatch(int patchVersion)
    {
        var file = Utils.GetDocumentPath() + "PatchVersion.txt";
        var level = 0;
        if (File.Exists(file) && Encoding.UTF8.GetString(Utils.ReadFile(file)).Split('|') is [var number, var version] && version == Global.version)
            int.TryParse(number, CultureInfo.InvariantCulture, out level);
        return level >= patchVersion;
    }

    private static void Attempt(Action part)
    {
        try
        {
            part();
        }
        catch (Exception e)
        {
            Log.Error($"The patch script failed: {LuaEnv.Describe(e)}");
        }
    }

    private void RunPatchScript(LuaEnv lua)
    {
        if (Runtime.Single<DataFolder>().ReadText(PatchFile) is not { } file)
            return;
        if (SignedPatch.Open(file, Runtime.Single<LaunchSettings>().PatchKey) is not { } script)
        {
            Log.Warning("The patch script is not used: it does not bear the signature that this game asks for.");
            return;
        }

        lua.Run(script, "chunk");
        lua.Find(EntryFunction)();
        var undo = lua.Find(UndoFunction);
        Global.luaUnFix = () => Attempt(undo);
    }
}
