namespace ClientCore;

/// <summary>
/// A request that only asks how things are and changes nothing, so it can be asked as often as one likes: windows do so whenever the answer
/// may have changed unseen. The one exception is <see cref="C2S_GetSummitArenaInfo"/>, which brings other rivals each time.
/// </summary>
public abstract class Inquiry : Request
{
    /// <summary>The same for all who ask for the same.</summary>
    public string Subject
    {
        get
        {
            Wire writer = new();
            Messages.Requests.Write(writer, this);
            return Convert.ToHexString(writer.Written);
        }
    }
}
