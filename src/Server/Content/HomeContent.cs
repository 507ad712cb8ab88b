/*
 * Fills the tables of decorations for the home screen and the profile, and of music. Each
 * decoration gets two rows: one in the table of its sort, and an item made by Decoration whose
 * KindCode points back to the first. Both must carry the same code, or the item would lead
 * nowhere. Music has no items.
 */
namespace Tarvo.Server.Content;

/// <summary>Rooms to look at, titles to wear, music to hear.</summary>
sealed class HomeContent : IContent
{
    /// <summary>
    /// This and FirstTitle have to match what Fill builds for index 0, since they are not used
    /// there. The other three constants are used for their rows directly.
    /// </summary>
    public const string FirstBackground = "home_bg_0001";
    public const string FirstTitle = "title_0001";
    public const string FirstFrame = "icon_frame_0001";
    public const string FirstProfile = "profile_bg_0001";
    public const string FirstLogo = "logo_0001";

    /// <summary>
    /// The position gives the code and the Id: the second room is home_bg_0002 with Id 2. Append
    /// new rooms, since inserting one would give the later rooms other codes. The same holds for
    /// the codes of the titles.
    /// </summary>
    static readonly string[] _rooms = ["灯台のある岬", "夕暮れの書庫"];
    static readonly (string Name, string About)[] _titles =
    [
        ("白紙の旅人", "旅をはじめた人におくられる称号。"),
        ("桟橋の英雄", "第1章をすべてクリアした証。"),
    ];

    public void Fill(Tables tables)
    {
        // Index() counts from 0, so codes and Ids add 1, while the sort order takes the index as
        // it is.
        foreach (var (index, name) in _rooms.Index())
        {
            var code = $"home_bg_{index + 1:D4}";
            tables.Add(
                new HomeBackgroundMaster
                {
                    Id = index + 1,
                    Code = code,
                    Name = name,
                    AssetName = code,
                }
            );
            tables.Add(Decoration(code, name, ItemMaster.ITEM_KIND.HomeBackground, "ホーム画面の背景。", index));
        }

        foreach (var (index, title) in _titles.Index())
        {
            var code = $"title_{index + 1:D4}";
            tables.Add(
                new TitleMaster
                {
                    Code = code,
                    Name = title.Name,
                    AssetName = code,
                    Description = title.About,
                    SortOrder = index,
                }
            );
            tables.Add(Decoration(code, title.Name, ItemMaster.ITEM_KIND.Title, title.About, index));
        }

        tables.Add(
            new IconFrameMaster
            {
                Code = FirstFrame,
                Name = "木の額縁",
                AssetName = FirstFrame,
                Description = "素朴な木の額縁。",
            }
        );
        tables.Add(Decoration(FirstFrame, "木の額縁", ItemMaster.ITEM_KIND.IconFrame, "素朴な木の額縁。", 0));
        tables.Add(
            new ProfileBackgroundMaster
            {
                Id = 1,
                Code = FirstProfile,
                AssetName = FirstProfile,
                OutlineAssetName = FirstProfile + "_outline",
            }
        );
        // The row above has no name, so the item alone carries one. The same goes for the logo.
        tables.Add(Decoration(FirstProfile, "空色の台紙", ItemMaster.ITEM_KIND.ProfileBackground, "プロフィールの背景。", 0));
        tables.Add(new LogoMaster { Code = FirstLogo, AssetName = FirstLogo });
        tables.Add(Decoration(FirstLogo, "旅のスタンプ", ItemMaster.ITEM_KIND.Logo, "プロフィールに飾れるロゴ。", 0));
        tables.Add(
            new BGMMaster
            {
                Code = "bgm_home",
                AssetName = "bgm_home",
                isDefault = true,
            },
            new BGMMaster { Code = "bgm_sea", AssetName = "bgm_sea" }
        );
    }

    /// <summary>
    /// Items sort by kind first, with 100 places for each: the second title gets 30,000 + 100 × its
    /// kind + 1. The order must stay below 100, or items would run into the places of the next
    /// kind.
    /// </summary>
    static ItemMaster Decoration(string code, string name, ItemMaster.ITEM_KIND kind, string about, int order) =>
        new()
        {
            Code = Codes.ItemOf(code),
            AssetNameText = code,
            Name = name,
            Kind = kind,
            KindCode = code,
            Rarity = 2,
            Category = ItemMaster.CATEGORY.Hide,
            SortOrder = 30_000 + 100 * (int)kind + order,
            Description = about,
        };
}
