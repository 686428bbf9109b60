namespace Engine;

/// <summary>Texts and whole numbers that are remembered by key from one start to the next.</summary>
public sealed class Preferences : IDisposable
{
    private const string File = "preferences.json";

    private readonly DataFolder folder = Runtime.Current.Single<DataFolder>();
    private readonly Json values;
    private bool isUnread;
    private bool isChanged;

    public Preferences()
    {
        try
        {
            values = folder.ReadObject(File);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The preferences begin anew: {e.Message}");
            (values, isUnread) = (Json.Object(), true);
        }
    }

    public bool Has(string key) => values.Has(key);

    public string Text(string key, string otherwise = "") => Has(key) ? values[key].Text : otherwise;

    public int Int(string key, int otherwise = 0) => Has(key) ? values[key].Int : otherwise;

    public void Set(string key, string value) => Put(key, value);

    public void Set(string key, int value) => Put(key, value);

    public void Delete(string key) => isChanged |= values.Remove(key);

    /// <summary>Writes the changes down now; otherwise that happens when the game ends. What can't be written is tried again with the next ones.</summary>
    public void Flush()
    {
        if (!isChanged)
            return;
        try
        {
            // A purchase that was paid may stand there, and nowhere else.
            if (isUnread && folder.Has(File))
                BusyFiles.Move(folder.PathOf(File), folder.PathOf(File + ".old"));
            isUnread = false;
            folder.Write(File, values.ToString());
            isChanged = false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The preferences can't be kept: {e.Message}");
        }
    }

    public void Dispose() => Flush();

    private void Put(string key, Json value)
    {
        values[key] = value;
        isChanged = true;
    }
}
