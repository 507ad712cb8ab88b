using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using SkiaSharp;

namespace Mirel.Engine.Tests;

public sealed class AssetSystemTests : StageTest, IDisposable
{
    readonly TemporaryFolder _folder = new();
    readonly Dictionary<string, byte[]> _remote = [];
    readonly LocalServer _server;
    readonly AssetSystem _assets;
    int _requests;
    int _tornRequests;
    Action? _meanwhile;

    public AssetSystemTests()
    {
        _server = new LocalServer(async context =>
        {
            var isTorn = Interlocked.Increment(ref _requests) <= _tornRequests;
            _meanwhile?.Invoke();
            if (_remote.TryGetValue(context.Request.Url!.AbsolutePath, out var file))
            {
                context.Response.ContentLength64 = file.Length;
                await context.Response.OutputStream.WriteAsync(isTorn ? [] : file);
                if (isTorn)
                    context.Response.Abort();
            }
            else
                context.Response.StatusCode = 404;
        });
        _assets = new AssetSystem(new PersistentFolder(_folder.Path)) { RemoteUrl = _server.Url + "/Android" };
        Run(_assets.Initialize());

        using var red = Texture.Solid(SKColors.Red);
        var png = red.Image.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        var pictures = Zip(
            ("a.png", png),
            ("half.png", png[..(png.Length / 2)]),
            ("icons.spriteatlas", """{"sprites":{"buff":"a.png"}}"""u8.ToArray())
        );
        var things = Zip(
            ("broken.wav", "RIFF????"u8.ToArray()),
            ("box.prefab", """{"recipe":"test-box","arguments":{"size":7}}"""u8.ToArray()),
            ("odd.prefab", """{"recipe":"never heard of"}"""u8.ToArray())
        );
        (_remote["/Android/b/pictures.zip"], _remote["/Android/b/things.zip"]) = (pictures, things);
        LoadCatalog(
            new
            {
                bundles = new { pictures = Bundle("pictures", pictures), things = Bundle("things", things, "pictures") },
                assets = new Dictionary<string, object>
                {
                    ["a.png"] = Asset("texture", "pictures"),
                    ["half.png"] = Asset("texture", "pictures"),
                    ["icons.spriteatlas"] = Asset("atlas", "pictures"),
                    ["broken.wav"] = Asset("sound", "things"),
                    ["box.prefab"] = Asset("template", "things"),
                    ["odd.prefab"] = Asset("template", "things"),
                },
                labels = new { Preload = new[] { "a.png", "box.prefab" } },
            }
        );
    }

    void IDisposable.Dispose()
    {
        _assets.UnloadBundles();
        _server.Dispose();
        Dispose();
        _folder.Dispose();
    }

    static byte[] Zip(params (string Name, byte[] Data)[] entries)
    {
        var file = new MemoryStream();
        using (var archive = new ZipArchive(file, ZipArchiveMode.Create, leaveOpen: true))
            foreach (var (name, data) in entries)
            {
                using var entry = archive.CreateEntry(name, CompressionLevel.NoCompression).Open();
                entry.Write(data);
            }
        return file.ToArray();
    }

    static object Bundle(string key, byte[] file, params string[] dependencies) =>
        new
        {
            file = $"b/{key}.zip",
            size = file.Length,
            hash = Convert.ToHexStringLower(SHA256.HashData(file)),
            dependencies,
        };

    static object Asset(string type, string bundle) => new { type, bundle };

    void LoadCatalog(object catalog)
    {
        File.WriteAllBytes(_folder["library.json"], JsonSerializer.SerializeToUtf8Bytes(catalog));
        Run(_assets.LoadCatalog(_folder["library.json"]));
    }

    /// <summary>Steps frames until the work is done, as in the game.</summary>
    void Run(Task task)
    {
        while (!task.IsCompleted)
        {
            TestContext.Current.CancellationToken.ThrowIfCancellationRequested();
            Step();
            Thread.Yield();
        }
        task.GetAwaiter().GetResult();
    }

    T Finish<T>(Task<T> task)
    {
        Run(task);
        return task.Result;
    }

    T Get<T>(string address)
        where T : class
    {
        var handle = _assets.Load<T>(address);
        Run(handle.Wait());
        return handle.Result!;
    }

    /// <summary>
    /// When a connection breaks, some bundles have only just been requested. One of them would end the whole first download.
    /// </summary>
    [Fact]
    public void A_bundle_whose_connection_breaks_before_its_first_byte_is_requested_again()
    {
        _tornRequests = 1;
        Run(_assets.DownloadDependencies("pictures").Task);
        Assert.Equal((2, 0), (_requests, _assets.GetDownloadSize("pictures")));
    }

    [Fact]
    public void Assets_load_by_address_and_type_from_bundles_fetched_on_demand()
    {
        Assert.True(_assets.GetDownloadSize("Preload") > _assets.GetDownloadSize("a.png"));
        var (first, second) = (_assets.Load<Texture>("a.png"), _assets.Load<Sprite>("a.png"));
        Assert.Equal((false, AssetStatus.None, null), (first.IsDone, first.Status, first.Result));
        Run(first.Wait());
        Run(second.Wait());
        Assert.Same(first.Result, second.Result!.Texture);
        Assert.Equal(1, _requests);
        Assert.Equal(0, _assets.GetDownloadSize("a.png"));
        Assert.Equal("buff", Get<SpriteAtlas>("icons.spriteatlas").GetSprite("buff")!.Name);

        Assert.False(_assets.Exists<Texture>("box.prefab"));
        Assert.Empty(_assets.GetLocations("nothing"));
        Assert.Equal(["a.png", "box.prefab"], _assets.GetLocations("Preload").Select(l => l.PrimaryKey));
        Assert.Equal(["things", "pictures"], _assets.GetLocations("box.prefab")[0].Dependencies.Select(l => l.PrimaryKey));
    }

    [Fact]
    public void Holders_share_a_load_and_each_lets_go_once()
    {
        var (a, b) = (_assets.Load<Texture>("a.png"), _assets.Load<Texture>("a.png"));
        Run(a.Wait());
        var texture = a.Result;
        a.Release();
        a.Release();
        Assert.Equal((false, null, true, texture), (a.IsValid, a.Result, b.IsValid, b.Result));
        b.Release();
        Assert.False(texture!.IsGone);
    }

    [Fact]
    public void A_repeated_request_joins_the_running_download()
    {
        Texture? first = null;
        var left = _assets.Load<Texture>("a.png");
        var taking = Take();
        left.Release();
        var again = _assets.Load<Texture>("a.png");
        Run(taking);
        Run(again.Wait());
        Assert.NotNull(first);
        Assert.Same(first, again.Result);

        async Task Take() => first = await left.Wait();
    }

    [Fact]
    public void Templates_run_their_recipe_for_each_copy()
    {
        TemplateRecipes.Register("test-box", arguments =>
        {
            var box = new Image();
            box.Place.Sized(arguments.GetProperty("size").GetSingle(), 1);
            return box.Object;
        });
        var template = Get<ObjectTemplate>("box.prefab");
        var (one, two) = (template.Copy(), template.Copy());
        Assert.NotSame(one, two);
        Assert.Equal(("box(Clone)", 7f), (one.Name, two.Place.Size.X));
    }

    [Theory]
    [InlineData("half.png", typeof(InvalidDataException))]
    [InlineData("broken.wav", typeof(InvalidDataException))]
    [InlineData("odd.prefab", typeof(InvalidDataException))]
    [InlineData("unknown.png", typeof(KeyNotFoundException))]
    public void A_broken_asset_fails_alone(string address, Type error)
    {
        var handle = _assets.Load<object>(address);
        Assert.IsType(error, Record.Exception(() => Run(handle.Wait())));
        Assert.Equal((AssetStatus.Failed, null), (handle.Status, handle.Result));
        Assert.IsType(error, handle.Error);
        Assert.Equal(1, Get<Texture>("a.png").Width);
    }

    [Fact]
    public void A_bundle_with_a_wrong_hash_is_deleted_and_fetched_again()
    {
        var good = _remote["/Android/b/pictures.zip"];
        var bad = (byte[])good.Clone();
        bad[^30] ^= 1;
        _remote["/Android/b/pictures.zip"] = bad;
        var download = _assets.DownloadDependencies("pictures");
        Assert.IsType<InvalidDataException>(Record.Exception(() => Run(download.Task)));
        Assert.Equal((AssetStatus.Failed, 2, good.LongLength), (download.Status, _requests, _assets.GetDownloadSize("pictures")));
        Assert.Empty(Directory.GetFiles(_folder["bundles"]));

        _remote["/Android/b/pictures.zip"] = good;
        download = _assets.DownloadDependencies("pictures");
        Run(download.Task);
        Assert.Equal(
            (AssetStatus.Succeeded, good.LongLength, good.LongLength),
            (download.Status, download.DownloadedBytes, download.TotalBytes)
        );
        Assert.True(Finish(_assets.ClearCached(["a.png"])) && _assets.GetDownloadSize("a.png") == good.Length);
    }

    /// <summary>Windows doesn't replace a file that the other game has open.</summary>
    [Fact]
    public void A_bundle_that_another_game_has_finished_meanwhile_stays()
    {
        Run(_assets.DownloadDependencies("pictures").Task);
        var (file, earlier) = (Directory.GetFiles(_folder["bundles"]).Single(), DateTime.UtcNow.Date.AddDays(-1));
        File.Move(file, _folder["other"]);
        File.SetLastWriteTimeUtc(_folder["other"], earlier);
        _meanwhile = () => File.Move(_folder["other"], file);
        Run(_assets.DownloadDependencies("pictures").Task);
        Assert.Equal((2, earlier), (_requests, File.GetLastWriteTimeUtc(file)));
    }

    [Fact]
    public void A_bundle_stops_where_the_catalog_says_that_it_ends()
    {
        _remote["/Android/b/pictures.zip"] = [.. _remote["/Android/b/pictures.zip"], 0];
        Assert.IsType<IOException>(Record.Exception(() => Run(_assets.DownloadDependencies("pictures").Task)));
        Assert.Empty(Directory.GetFiles(_folder["bundles"]));
    }

    [Fact]
    public void Bundles_move_from_the_players_folder_to_the_cache_and_the_rest_stays()
    {
        Run(_assets.DownloadDependencies("pictures").Task);
        var bundle = Path.GetFileName(Directory.GetFiles(_folder["bundles"]).Single());
        File.WriteAllText(_folder["preferences.json"], "{}");
        var cache = Directory.CreateDirectory(_folder["cache/bundles"]).FullName;
        string[] unfinished = [Path.Combine(cache, "a.zip.1.new"), Path.Combine(cache, "b.zip.2.new.part")];
        foreach (var file in unfinished)
            File.WriteAllText(file, "half");
        File.SetLastWriteTimeUtc(unfinished[0], DateTime.UtcNow.AddDays(-1));

        // A file that another game is still writing isn't touched.
        var assets = new AssetSystem(new PersistentFolder(_folder.Path), new PersistentFolder(_folder["cache"]));
        Run(assets.Initialize());

        Assert.Equivalent(new[] { Path.Combine(cache, bundle), unfinished[1] }, Directory.GetFiles(cache), strict: true);
        Assert.False(Directory.Exists(_folder["bundles"]));
        Assert.True(File.Exists(_folder["preferences.json"]));
    }

    /// <summary>Two pictures are requested at once: neither may delete what the other has downloaded.</summary>
    [Theory]
    [InlineData("the whole file")]
    [InlineData("one picture")]
    [InlineData("can't be opened")]
    public void A_bundle_that_is_damaged_on_this_machine_is_fetched_again_at_once(string damage)
    {
        Run(_assets.DownloadDependencies("pictures").Task);
        var file = Directory.GetFiles(_folder["bundles"]).Single();
        var data = File.ReadAllBytes(file);
        (damage == "one picture" ? data.AsSpan(data.AsSpan().IndexOf("PNG"u8), 20) : data).Clear();
        File.WriteAllBytes(file, data);
        if (damage == "can't be opened")
        {
            Assert.SkipWhen(OperatingSystem.IsWindows(), "There, a link needs rights of its own.");
            File.Delete(file);
            File.CreateSymbolicLink(file, _folder["nowhere"]);
        }

        var (picture, atlas) = (_assets.Load<Texture>("a.png"), _assets.Load<SpriteAtlas>("icons.spriteatlas"));
        Run(picture.Wait());
        Run(atlas.Wait());
        Assert.Equal(2, _requests);
        Assert.Equal(_remote["/Android/b/pictures.zip"], File.ReadAllBytes(file));
    }

    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("""{"bundles":{""")]
    [InlineData("""{"bundles":{}}""")]
    [InlineData("""{"bundles":{},"assets":{"a":{"type":"texture","bundle":"gone"}}}""")]
    [InlineData("""{"bundles":{},"assets":{},"labels":{"x":["gone"]}}""")]
    [InlineData("""{"bundles":{"x":{"file":"b","size":1,"hash":"../../x"}},"assets":{}}""")]
    [InlineData("""{"bundles":{"x":null},"assets":{}}""")]
    public void A_broken_catalog_is_refused_and_the_old_one_stays(string json)
    {
        File.WriteAllBytes(_folder["new.json"], Encoding.UTF8.GetBytes(json));
        Assert.IsType<InvalidDataException>(Record.Exception(() => Run(_assets.LoadCatalog(_folder["new.json"]))));
        Assert.True(_assets.Exists<Texture>("a.png"));
        _assets.RemoveCatalogs();
        Assert.False(_assets.Exists<Texture>("a.png"));
    }
}
