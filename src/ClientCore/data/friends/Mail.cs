/*
 * Holds one mail with its creation time, remaining life, texts and rewards. Sync handles the
 * numbers, then four text lengths, then the texts. The rewards travel as JSON text, so they are
 * serialized before writing and parsed after reading.
 */
using System.Text.Json;

namespace ClientCore;

public sealed class Mail : IRecord
{
    /// <summary>1 while the rewards wait to be collected.</summary>
    public int Flag;
    public int CreateTimeYear;
    public int CreateTimeMonth;
    public int CreateTimeDay;
    public int CreateTimeHour;
    public int CreateTimeMinute;
    public int CreateTimeSecond;

    /// <summary>Seconds until the mail expires.</summary>
    public int ValidTime;
    public string UUID = "";
    public string Head = "";
    public string Body = "";
    public List<Reward> Rewards = [];

    public enum MailResult
    {
        MR_Unkown = 0,
        MR_Ok = 1,
        MR_NotEnoughSpace = 2,
        MR_NoPayer = 3,
    }

    public void Sync(Wire w)
    {
        // When writing, the JSON must exist before its length is handled below; when reading, the
        // empty text is only a target to fill.
        var rewards = w.Reading ? "" : JsonSerializer.Serialize(new { Rewards = Rewards.Select(r => r.ToJson()) });

        w.Int32(ref Flag);
        w.Int16(ref CreateTimeYear);
        w.Byte(ref CreateTimeMonth);
        w.Byte(ref CreateTimeDay);
        w.Byte(ref CreateTimeHour);
        w.Byte(ref CreateTimeMinute);
        w.Byte(ref CreateTimeSecond);
        w.Int32(ref ValidTime);
        var uuidLength = w.Length32(UUID);
        var headLength = w.Length32(Head);
        var bodyLength = w.Length32(Body);
        var rewardsLength = w.Length32(rewards);
        w.Text(ref UUID, uuidLength);
        w.Text(ref Head, headLength);
        w.Text(ref Body, bodyLength);
        w.Text(ref rewards, rewardsLength);

        // An empty text leaves Rewards as it was; otherwise the list is replaced, not extended.
        if (w.Reading && rewards != "")
            Rewards = [.. JsonForm.Parse(rewards).At("Rewards").Elements().Select(Reward.build)];
    }

    /// <summary>
    /// Gives, for example, [1][Hello:Text][2] for an uncollected mail with two rewards.
    /// </summary>
    public override string ToString() => $"[{Flag}][{Head}:{Body}][{Rewards.Count}]";
}
