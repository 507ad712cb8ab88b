/*
 * Checks that preferences survive restarts, damaged files and a full disk. Each call of Open makes
 * a new store on the same folder, which reads what is really on the disk, as after a restart.
 * Values reach the disk only with Flush, so a test can compare the store in memory with the saved
 * file.
 */
namespace Mirel.Engine.Tests;

public sealed class PreferenceStoreTests : IDisposable
{
    readonly TemporaryFolder _folder = new();

    /// <summary>A disk that has room for ten more bytes.</summary>
    sealed class FullDisk(string path) : PersistentFolder(path)
    {
        public bool Full;

        protected override Stream Create(string path) => Full ? new Short(base.Create(path)) : base.Create(path);

        sealed class Short(Stream file) : MemoryStream
        {
            public override void Write(ReadOnlySpan<byte> buffer)
            {
                // A few bytes do reach the file before the error, so a half-written file is left
                // for the caller to deal with.
                file.Write(buffer[..Math.Min(10, buffer.Length)]);
                throw new IOException("No space left on device");
            }

            /// <summary>
            /// Closes the real file, which could otherwise stay locked and not be deleted.
            /// </summary>
            protected override void Dispose(bool disposing) => file.Dispose();
        }
    }

    PreferenceStore Open() => new(new PersistentFolder(_folder.Path));

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void Texts_survive_a_restart_and_only_their_owner_can_read_them()
    {
        var store = Open();
        store.SetString("鍵", "a\n\"b\"\0漢");
        // Before Flush, a second store sees nothing of the change.
        Assert.False(Open().Has("鍵"));
        store.Flush();
        Assert.Equal("a\n\"b\"\0漢", Open().GetString("鍵"));
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(_folder["preferences.json"]));
    }

    [Theory]
    [InlineData(.5)]
    [InlineData(0)]
    public void A_truncated_file_is_replaced_by_the_previous_version(double kept)
    {
        var store = Open();
        store.SetString("account", "first");
        // Two flushes are needed, so that there is an earlier version to go back to.
        store.Flush();
        store.SetString("account", "second");
        store.Flush();
        using (var file = File.OpenWrite(_folder["preferences.json"]))
            file.SetLength((long)(file.Length * kept));

        var after = Open();
        Assert.Equal("first", after.GetString("account"));
        after.SetString("more", "x");
        after.Flush();
        // Saving after the recovery has to carry the recovered value along and must not lose it to
        // the damaged file.
        Assert.Equal("first", Open().GetString("account"));
    }

    [Fact]
    public void A_full_disk_is_reported_and_loses_nothing()
    {
        var disk = new FullDisk(_folder.Path);
        var store = new PreferenceStore(disk);
        store.SetString("account", "old");
        store.Flush();
        store.SetString("account", "new");
        disk.Full = true;
        Assert.Throws<IOException>(store.Flush);
        Assert.Equal("old", Open().GetString("account"));
        // The half-written file is gone, and only the old one remains.
        Assert.Single(Directory.GetFiles(_folder.Path));

        disk.Full = false;
        // Nothing is set again: the failed Flush must have kept "new" as still to be saved.
        store.Flush();
        Assert.Equal("new", Open().GetString("account"));
    }

    [Theory]
    [InlineData("../x")]
    [InlineData("a/../../x")]
    [InlineData("/etc/passwd")]
    public void Names_never_lead_out_of_the_folder(string name) =>
        Assert.Throws<ArgumentException>(() => new PersistentFolder(_folder.Path).Write(name, "x"u8));
}
