using ClientCore;
using Engine;

namespace Game;

/// <summary>A letter in the list.</summary>
public sealed class UGUI_mElement : Component
{
    private const int Hour = 3600;
    private const int Day = 24 * Hour;

    public Image mBacground = null!;
    public Label mName = null!;

    /// <summary>How long the letter is kept.</summary>
    public Label mDate = null!;

    /// <summary>The letter that is shown.</summary>
    public Mail? T { get; private set; }

    public void Show(Mail mail)
    {
        T = mail;
        mName.Text = mail.Head;
        mDate.Text = TimeLeft(mail.ValidTime);
    }

    private static string TimeLeft(int seconds) =>
        seconds >= Day ? $"Lasts {Texts.Count(seconds / Day, "day")} {Texts.Count(seconds % Day / Hour, "hour")}" : $"Lasts {Texts.Count(Math.Max(1, seconds / Hour), "hour")}";
}
