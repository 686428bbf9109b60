using System.Collections;

namespace ClientCore;

public sealed class RuneSet() : TableMap<RuneSet, int, Rune>((table, row) => new Rune(table, row), rune => rune.Id)
{
    /// <summary>The runes in table order.</summary>
    public IReadOnlyDictionary<int, Rune> RuneDic => Map;

    /// <summary>Loads a long table in steps of a thousand rows, then calls back with the path.</summary>
    public IEnumerator loadConfigAsync(string txt, string path, Action<string> callback)
    {
        List<Rune> runes = [];
        foreach ((var row, var rune) in Read(txt).Index())
        {
            runes.Add(rune);
            if (row % 1000 == 0)
                yield return null;
        }
        Add(runes);
        callback(path);
    }
}
