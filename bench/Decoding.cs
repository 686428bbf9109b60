/*
 * Measures how fast a recorded session is turned back into messages, first by decompression alone
 * and then with the frame and the record inside it read as well. Run hands Decode a callback that
 * does nothing for the first figure and Read for the second, so the difference between them is the
 * cost of reading. Between the two, the same plain bytes go through an external tool, if it can be
 * started, for comparison. Speeds are given in megabytes of uncompressed data.
 */
using System.Diagnostics;
using ClientCore;
using World;

namespace Bench;

/// <summary>
/// How fast a long session is decoded: compression, frames and records. The decompression alone stands beside the
/// system's "compress", which uses codes of the same width.
/// </summary>
public static class Decoding
{
    private const int Runs = 20;

    public static void Run()
    {
        // Items and heroes are looked up as they are read.
        Tables.Current = WorldContent.FromPackages(BuiltContent.Here.Folder).Tables;
        RecordedSession session = new(Extent.Of(200_000, 2_000));
        var megabytes = session.Plain.Length / 1e6;
        Console.WriteLine($"  {session.Frames.Count:N0} messages, {megabytes:N1} MB, "
            + $"{session.Frames.Sum(frame => (long)frame.Length) / 1e6:N1} MB compressed");

        var decompression = Stopwatches.Fastest(Runs, () => Decode(session, _ => { }));
        Console.WriteLine($"  decompression             {megabytes / decompression.TotalSeconds,8:N0} MB/s");
        if (Compress(session) is { } tool)
            Console.WriteLine($"  compress -b 12 -d         {megabytes / tool.TotalSeconds,8:N0} MB/s, "
                + $"{tool / decompression:N1} times the time of ours");
        else
            Console.WriteLine("  compress                   is not installed (Debian has it in the package ncompress)");

        long allocated = 0;
        var whole = Stopwatches.Fastest(Runs, () =>
        {
            // Each run overwrites the last figure, so the one from the final run is printed, when
            // warming up weighs least. It includes the copies that Read makes.
            var before = GC.GetAllocatedBytesForCurrentThread();
            Decode(session, Read);
            allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        });
        Console.WriteLine($"  with frames and records   {megabytes / whole.TotalSeconds,8:N0} MB/s, "
            + $"{session.Frames.Count / whole.TotalSeconds / 1e6:N2} million messages/s, "
            + $"{allocated / session.Frames.Count:N0} bytes allocated a message "
            + $"of {session.Plain.Length / session.Frames.Count:N0} bytes");
    }

    private static void Decode(RecordedSession session, Action<ReadOnlySpan<byte>> read)
    {
        // One decompressor takes all frames in the order in which a single compressor made them.
        Compress compression = new();
        // The buffer starts empty and goes in by reference, so decompress can put a larger one in
        // its place, which the next frames use again. It may be longer than the message, hence the
        // slice by length below.
        byte[] text = [];
        foreach (var frame in session.Frames)
        {
            var length = compression.decompress(frame, ref text);
            if (length < 0)
                throw new InvalidDataException("The session cannot be decompressed.");
            read(text.AsSpan(0, length));
        }
    }

    private static void Read(ReadOnlySpan<byte> message)
    {
        // A message is wrapped twice: the outer frame yields a proxy, whose bytes hold the actual
        // record.
        var proxy = (CS2C_Proxy)ConnectorFrames.Replies.Read(new Wire(message.ToArray()))!;
        Messages.Replies.Read(new Wire(proxy.Message));
    }

    /// <summary>The time that the system's tool takes for the same bytes, or null without the tool.</summary>
    private static TimeSpan? Compress(RecordedSession session)
    {
        var folder = Directory.CreateTempSubdirectory("bench").FullName;
        try
        {
            var file = Path.Combine(folder, "session");
            File.WriteAllBytes(file, session.Plain.ToArray());
            if (!Start("compress", "-b", "12", "-f", file))
                return null;
            // Writing to standard output leaves the compressed file in place for the next run. The
            // time includes starting the process.
            return Stopwatches.Fastest(Runs, () => Start("compress", "-d", "-c", $"{file}.Z"));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    private static bool Start(string program, params string[] arguments)
    {
        try
        {
            using var process = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true })!;
            // The output has to be drained before waiting, or the tool would block on a full pipe
            // and never exit.
            process.StandardOutput.BaseStream.CopyTo(Stream.Null);
            process.WaitForExit();
            return process.ExitCode == 0;
        }
        catch (System.ComponentModel.Win32Exception)
        {
            return false;
        }
    }
}
