namespace Stage.Sound;

// A packet of 255, 510, … bytes ends with an empty piece. Some programs fill a page with such a packet and begin the next page with that
// empty piece. NVorbis 0.10.5 then drops the packet, and all that follows is heard too early. Once it no longer does, this can go.
internal static partial class OggPages
{
    /// <summary>The same sound, each packet ending on the page of its last byte. A file that is so already is given back as it is.</summary>
    public static byte[] EndPacketsOnTheirPages(byte[] file)
    {
        var pages = OggPage.ReadAll(file, out var rest);
        var mended = new List<OggPage>(pages.Count + 16);
        foreach (var page in pages)
        {
            if (mended is [.., var before] && before.LeavesEmptyEndTo(page))
            {
                mended.Add(before.CutEnd(page));
                if (before.Segments.Length == 0) mended.Remove(before);
                if (page.Segments.Length == 0) continue;
            }
            mended.Add(page);
        }
        if (mended.Count == pages.Count && mended.SequenceEqual(pages)) return file;

        var numbers = new Dictionary<uint, uint>();
        var written = new MemoryStream(file.Length + 64 * mended.Count);
        foreach (var page in mended)
        {
            var number = numbers.GetValueOrDefault(page.Stream);
            page.Write(written, number);
            numbers[page.Stream] = number + 1;
        }
        written.Write(rest.Span);
        return written.ToArray();
    }
}
