using System.Globalization;
using static Tarvo.Model.ServerConfigModel;

namespace Tarvo.Model;

/// <summary>Fetches the access point, the master data, and the sizes of downloads.</summary>
public sealed class SystemProxy(BaseModel callerBaseModel) : BaseProxy(callerBaseModel)
{
    const string Path = "/api/v2/systems/access_points";

    /// <summary>Fetches the access point and applies it. If it names another API host, that host's response counts.</summary>
    /// <returns>The ids of the notices that are new.</returns>
    /// <exception cref="ConnectionErrorException">There is no usable response. The old access point stays.</exception>
    public async Task<IReadOnlyList<int>> AccessPoint(bool updateVersionChecker)
    {
        var param = new Param
        {
            ["version"] = VersionChecker.AppVersion,
            ["build_number"] = VersionChecker.AppNumber,
            ["os_type_key"] = Caller.ClientConfig.OSType,
            // URLs get logged along the way, and the login id itself would give access to the account.
            ["uuid"] = Caller.LoginId.PublicID,
        };
        var baseHost = Caller.AccessPoint.ApiHost;
        var answer = Checked(await GetJson<StartupDTO>(Path, param, cancelAutoHideLoadingFlag: true).OrThrow());
        if (!baseHost.Contains(answer.AccessPoint.ApiHost))
            answer = Checked(await GetJson<StartupDTO>(Path, param, host: answer.AccessPoint.ApiHost).OrThrow());
        Caller.AccessPoint.SetAccessPoint(answer.AccessPoint, updateVersionChecker);
        return answer.NewCmsIds;
    }

    /// <summary>The size of all master files.</summary>
    /// <exception cref="ConnectionErrorException">The size is unknown, which isn't the same as nothing to download.</exception>
    public async Task<long> GetMasterDownLoadSize()
    {
        var version = Caller.AccessPoint.ReleaseVersion;
        var address = AddressOf($"master/master_{version.Master}_{version.MasterHash}.size.json");
        Caller.CrashReports.SendLog($"GetMasterDownLoadSize: {address}");
        var answer = await HttpCall.Get(address).Send();
        return answer.IsSuccess
            ? answer.Text.Split(',').Where(t => t.Length > 0).Sum(Size)
            : throw Failed($"GetMasterDownLoadSize failed: {answer.Error}");
    }

    /// <summary>The total size of the tutorial's files.</summary>
    /// <exception cref="ConnectionErrorException">The size is unknown.</exception>
    public async Task<long> GetTutorialDataDownloadSize()
    {
        var total = 0L;
        foreach (var part in System.Enum.GetValues<TutorialEnum.EXIST_DATA_STATE>())
        {
            if (part.GetValue<string>("ASSET_PATH") is not { Length: > 0 } name)
                continue;
            var answer = await HttpCall.Head(AddressOf($"tutorials/{name}.json")).Send();
            // A file without a known size still has to be downloaded.
            total += answer.IsSuccess ? Size(answer.Header("Content-Length") ?? "1") : throw Failed(answer.Error);
        }
        return total;
    }

    /// <summary>Downloads all master tables as one file. Reports the result to the app, as other calls do.</summary>
    public async Task DownloadMasterJson(string filePath)
    {
        var version = Caller.AccessPoint.ReleaseVersion;
        var address = AddressOf($"master/master_{version.Master}_{version.MasterHash}.json");
        Log.Info($"Start Master DL: {address}");
        using var call = HttpCall.Download(address, filePath);
        var answer = await call.Send();
        if (!answer.IsSuccess)
        {
            Failed(answer.Error);
            return;
        }
        Log.Info("Success Download Master");
        Caller.ServerConfig.SetResponseKind(RESPONSE_STATUS_KIND.SUCCESS);
    }

    /// <summary>Makes sure that the hosts are web addresses, because all further calls go there.</summary>
    StartupDTO Checked(StartupDTO answer)
    {
        var point = answer.AccessPoint;
        return new[] { point.ApiHost, point.AssetHost, point.CmsHost }.All(host => host.Length == 0 || Device.IsWebAddress(host))
            ? answer
            : throw Failed("The access point names a host that is no web address.");
    }

    string AddressOf(string path) => new Uri(new Uri(Caller.AccessPoint.MasterHost), path).AbsoluteUri;

    long Size(string text) =>
        long.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var size) ? size : throw Failed("A size is no number.");

    /// <summary>Reports a failure to the app, because these requests bypass the code that usually does.</summary>
    ConnectionErrorException Failed(string reason)
    {
        Caller.CrashReports.SendErrorLog(new HttpRequestException(reason));
        Caller.ServerConfig.ResetResponseData();
        Caller.ServerConfig.SetResponseData(
            RESPONSE_STATUS_KIND.BASE_ERROR,
            AppLoader.ErrorTitle,
            AppLoader.ErrorMessage,
            Caller.ServerConfig.CallUrl
        );
        return new(RESPONSE_STATUS_KIND.BASE_ERROR);
    }
}
