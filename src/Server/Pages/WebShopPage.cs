using Tarvo.Art;
using Tarvo.Server.Api;

namespace Tarvo.Server.Pages;

/// <summary>The page outside the game to which the gem shop's banner leads.</summary>
sealed class WebShopPage : IEndpoints
{
    public const string Path = "/web_shop/index.html";
    public const string BannerPath = "/web_shop/banner.png";

    readonly Lazy<byte[]> _banner = new(static () =>
        ArtWork.ToPng(ArtKind.WideButton, ArtSubject.Of("web_shop") with { Label = "Webストア" })
    );

    public void Map(IEndpointRouteBuilder endpoints)
    {
        endpoints.MapGet(BannerPath, () => Results.Bytes(_banner.Value, "image/png"));
        endpoints.MapGet(Path, () => Results.Content(
                """
                <!DOCTYPE html><html lang="ja"><meta charset="utf-8"><title>Webストア</title>
                <h1>Webストア</h1><p>このサーバーは お金を うけとりません。ここに並ぶ商品は、ゲームの中のおためしストアで 手に入ります。</p></html>
                """,
                "text/html; charset=utf-8"
            ));
    }
}
