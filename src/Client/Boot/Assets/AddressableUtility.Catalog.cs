using System.IO.Compression;
using System.Security.Cryptography;
using static Tarvo.Data.Enum.Shared.ClientErrorEnum;

namespace Tarvo.Core;

// The catalog lists every asset. Each asset version has its own.
public static partial class AddressableUtility
{
    public const string CATALOG_FILE_NAME = "library";
    const int CATALOG_TIME_OUT_SECOND = 60;
    const int HTTP_STATUS_FORBIDDEN = 403;

    /// <summary>Far more than any catalog needs, compressed or not. A broken server may send without end.</summary>
    const int LargestCatalog = 64 << 20;

    const string PlatformFolder = "/Android";

    static string CatalogFile => Path.Combine(AssetSystem.Current.CatalogFolder, CATALOG_FILE_NAME + ".json");

    /// <summary>Thrown when a step of the catalog's replacement fails.</summary>
    sealed class CatalogException(ASSET_ERROR_CODE code, string message, Exception? inner = null) : Exception(message, inner)
    {
        public ASSET_ERROR_CODE Code { get; } = code;
    }

    /// <summary>
    /// Downloads the catalog of the current asset version and loads it. The old one stays until the new one is here and complete.
    /// </summary>
    /// <param name="downloadPath">The folder of the asset version on its host.</param>
    /// <param name="token">Cancels the attempt. Nothing else makes it throw.</param>
    /// <returns>Whether it succeeded and, if not, the number of the step that failed.</returns>
    public static async Task<(bool IsSuccess, int ErrorKind)> ResetCatalog(string downloadPath, CancellationToken token)
    {
        var system = AssetSystem.Current;
        var remote = $"{downloadPath}{PlatformFolder}/{CATALOG_FILE_NAME}";
        var arrived = Path.Combine(system.CatalogFolder + ".temp", CATALOG_FILE_NAME);
        try
        {
            Log.Info("catalog.jsonのダウンロード開始");
            await CatalogDownload(remote + ".bundle", arrived + ".bundle", ASSET_ERROR_CODE.ZIP_CATALOG_DL, token);
            Log.Info("catalog.jsonのダウンロード終了");
            Log.Info("catalog.hashのダウンロード開始");
            await CatalogDownload(remote + ".hash", arrived + ".hash", ASSET_ERROR_CODE.HASH_CATALOG_DL, token);
            Log.Info("catalog.hashのダウンロード終了");
            await Tasks.OnPool(() => Unzip(arrived + ".bundle", arrived + ".json"));
            token.ThrowIfCancellationRequested();
            await Tasks.OnPool(() => AssetCatalog.Parse(File.ReadAllBytes(arrived + ".json")));
            await File.WriteAllTextAsync(arrived + ".version", VersionIn(downloadPath), token);
            await Tasks.OnPool(() => Install(Path.GetDirectoryName(arrived)!, system.CatalogFolder));
            token.ThrowIfCancellationRequested();
            await Load(downloadPath);
            return (true, -1);
        }
        catch (OperationCanceledException)
        {
            throw;
        }
        catch (Exception error)
        {
            Tell(error);
            return (false, (int)((error as CatalogException)?.Code ?? ASSET_ERROR_CODE.MOVE_CATALOG));
        }
        finally
        {
            Discard(Path.GetDirectoryName(arrived)!);
        }
    }

    /// <summary>Loads the catalog that an earlier run has downloaded.</summary>
    /// <returns>False if it is missing or damaged, so that only a new one helps.</returns>
    public static async Task<bool> UpdateCatalogs(string downloadPath, CancellationToken token)
    {
        token.ThrowIfCancellationRequested();
        try
        {
            await Tasks.OnPool(() => CheckSaved(downloadPath));
            await Load(downloadPath);
            return true;
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Tell(error);
            return false;
        }
    }

    /// <summary>Asks the host whether its catalog differs from the loaded one. If the host doesn't answer, there is no update.</summary>
    /// <returns>The addresses of the catalogs that have changed, if any.</returns>
    public static async Task<(bool IsUpdate, IReadOnlyList<string>? Catalogs)> CheckCatalogUpdate()
    {
        try
        {
            var remote = AssetSystem.Current.RemoteUrl;
            using var call = HttpCall.Get($"{remote}/{CATALOG_FILE_NAME}.hash");
            call.Timeout = TimeSpan.FromSeconds(CATALOG_TIME_OUT_SECOND);
            var outcome = await call.Send(CancellationToken.None);
            if (!outcome.IsSuccess)
                throw new HttpRequestException($"{remote}:{outcome.Error}");
            var known = await File.ReadAllTextAsync(Path.ChangeExtension(CatalogFile, ".hash"));
            return outcome.Text == known ? (false, null) : (true, [remote[..^PlatformFolder.Length]]);
        }
        catch (Exception error)
        {
            Tell(error);
            return (false, null);
        }
    }

    /// <summary>Downloads the catalogs from <see cref="CheckCatalogUpdate"/>. A failure is logged, and the old one stays.</summary>
    public static async Task UpdateCatalogs(IEnumerable<string> catalogs)
    {
        foreach (var catalog in catalogs)
            await ResetCatalog(catalog, CancellationToken.None);
    }

    /// <summary>
    /// Throws if the saved catalog is damaged, or from another asset version, as after a server was updated and rolled back while the
    /// player saw only the title. Such a catalog may be readable, but lists bundles that can't be downloaded.
    /// </summary>
    static void CheckSaved(string downloadPath)
    {
        Expect(".hash", Convert.ToHexStringLower(SHA256.HashData(File.ReadAllBytes(CatalogFile))));
        Expect(".version", VersionIn(downloadPath));

        static void Expect(string ending, string text)
        {
            var file = Path.ChangeExtension(CatalogFile, ending);
            if (File.Exists(file) && File.ReadAllText(file) != text)
                throw new InvalidDataException($"The asset catalog doesn't match its {ending} file.");
        }
    }

    static string VersionIn(string downloadPath) => downloadPath[(downloadPath.LastIndexOf('/') + 1)..];

    static async Task Load(string downloadPath)
    {
        var system = AssetSystem.Current;
        system.RemoveCatalogs();
        system.RemoteUrl = downloadPath + PlatformFolder;
        await system.LoadCatalog(CatalogFile);
    }

    static async Task CatalogDownload(string downloadPath, string savePath, ASSET_ERROR_CODE code, CancellationToken token)
    {
        CrashReports.SendLog($"Download start file: {savePath}, DownloadPath: {downloadPath}");
        Directory.CreateDirectory(Path.GetDirectoryName(savePath)!);
        using var call = HttpCall.Download(downloadPath, savePath);
        call.Timeout = TimeSpan.FromSeconds(CATALOG_TIME_OUT_SECOND);
        call.MaxBodySize = LargestCatalog;
        var outcome = await call.Send(token);
        if (outcome.Status == HTTP_STATUS_FORBIDDEN)
            code = ASSET_ERROR_CODE.IP_ADDRESS;
        if (!outcome.IsSuccess)
            throw new CatalogException(code, $"Failed Catalog Reset: {downloadPath} , {savePath} ({outcome.Error})");
        CrashReports.SendLog($"Download saved file: {savePath}, DownloadPath: {downloadPath}");
    }

    static void Unzip(string inPath, string outPath)
    {
        try
        {
            using var packed = new GZipStream(File.OpenRead(inPath), CompressionMode.Decompress);
            using var file = File.Create(outPath);
            var buffer = new byte[1 << 16];
            for (int count; (count = packed.Read(buffer)) > 0; file.Write(buffer, 0, count))
                if (file.Length + count > LargestCatalog)
                    throw new InvalidDataException("The catalog is too large.");
        }
        catch (Exception error)
        {
            throw new CatalogException(ASSET_ERROR_CODE.UNZIP_CATALOG, error.Message, error);
        }
    }

    static void Install(string arrived, string folder)
    {
        var kept = new PersistentFolder(folder);
        foreach (var ending in (string[])[".json", ".hash", ".version"])
            kept.Write(CATALOG_FILE_NAME + ending, File.ReadAllBytes(Path.Combine(arrived, CATALOG_FILE_NAME + ending)));
    }

    static void Discard(string arrived)
    {
        try
        {
            if (Directory.Exists(arrived))
                Directory.Delete(arrived, recursive: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The next catalog replaces it.
        }
    }
}
