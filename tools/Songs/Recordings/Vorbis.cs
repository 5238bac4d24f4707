using System.Runtime.InteropServices;

namespace Songs.Recordings;

/// <summary>Writes Ogg Vorbis through oggenc. The stream's serial number is given, so equal sound makes equal files.</summary>
public static class Vorbis
{
    public static float[] Read(string path)
    {
        string raw = Path.GetTempFileName();
        try
        {
            Tool.Run("oggdec", "-Q", "-R", "-o", raw, path);
            return [.. MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(raw)).ToArray().Select(sample => sample / 32768f)];
        }
        finally
        {
            File.Delete(raw);
        }
    }

    public static void Write(float[] samples, string path, int serial, string title, string artist, string? comment = null, double quality = 3)
    {
        byte[] pcm = new byte[samples.Length * 2];
        for (int i = 0; i < samples.Length; i++)
        {
            int value = (int)Math.Round(Math.Clamp(samples[i], -1f, 1f) * 32767);
            pcm[2 * i] = (byte)value;
            pcm[2 * i + 1] = (byte)(value >> 8);
        }

        string raw = Path.GetTempFileName();
        try
        {
            File.WriteAllBytes(raw, pcm);
            string number = quality.ToString(System.Globalization.CultureInfo.InvariantCulture);
            string[] remark = comment == null ? [] : ["-c", comment];
            Tool.Run("oggenc", [.. remark, "-Q", "-r", "-B", "16", "-C", "2", "-R", $"{Synth.Rate}", "-q", number, "-s", $"{serial}",
                "-t", title, "-a", artist, "-o", path, raw]);
        }
        finally
        {
            File.Delete(raw);
        }
    }
}
