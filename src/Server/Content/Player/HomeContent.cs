/*
 * Turns each list of the Wardrobe into rows of its own table and adds, for each thing, an item
 * that points back to it by KindCode. Fill takes rooms, titles, frames, cards and logos in turn,
 * numbering each from 1, and leaves the stamps to AddStamps. There the words come before the
 * faces, since one run of numbers covers both and decides which stamps are the defaults. New
 * rooms, titles, frames, cards and logos belong at the end of their list, as their place makes
 * their code.
 */
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Server.Content;

/// <summary>Makes the tables of the <see cref="Wardrobe"/>, with the items that grant its things.</summary>
sealed class HomeContent : IContent
{
    /// <summary>
    /// The codes of the first entry in each list, written out; they must keep the form that Fill
    /// and the methods below produce.
    /// </summary>
    public const string FirstBackground = "home_bg_0001";
    public const string FirstTitle = "title_0001";
    public const string FirstFrame = "icon_frame_0001";
    public const string FirstProfile = "profile_bg_0001";
    public const string FirstLogo = "logo_0001";

    /// <summary>The number of stamps with words that players have from the start.</summary>
    public const int FirstStamps = 6;

    /// <summary>
    /// Numbers count from 1 and the lists from 0, so Fill adds 1 to an index before it calls this.
    /// </summary>
    public static string TitleOf(int number) => $"title_{number:D4}";

    public static string CardOf(int number) => $"profile_bg_{number:D4}";

    public static string LogoOf(int number) => $"logo_{number:D4}";

    public static string StampOf(int words) => $"stamp_word_{words:D4}";

    public void Fill(Tables tables)
    {
        foreach (var (index, room) in Wardrobe.Rooms.Index())
        {
            // The background's picture has the land after this code, while the item gets the plain
            // code as its picture's name.
            var code = $"home_bg_{index + 1:D4}";
            tables.Add(
                new HomeBackgroundMaster
                {
                    Id = index + 1,
                    Code = code,
                    Name = room.Name,
                    AssetName = $"{code}_{Codes.OfLand(room.Land)}",
                }
            );
            AddItem(tables, code, room.Name, Kind.HomeBackground, "ホーム画面の背景。", index);
        }

        foreach (var (index, title) in Wardrobe.Titles.Index())
        {
            var code = TitleOf(index + 1);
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
            AddItem(tables, code, title.Name, Kind.Title, title.About, index);
        }

        foreach (var (index, frame) in Wardrobe.Frames.Index())
        {
            var code = $"icon_frame_{index + 1:D4}";
            tables.Add(
                new IconFrameMaster
                {
                    Code = code,
                    Name = frame.Name,
                    AssetName = code,
                    Description = frame.About,
                    SortOrder = index,
                }
            );
            AddItem(tables, code, frame.Name, Kind.IconFrame, "ホームの左上のアイコンの「勲章」で選べる額縁。" + frame.About, index);
        }

        foreach (var (index, card) in Wardrobe.Cards.Index())
        {
            var code = CardOf(index + 1);
            // A card has two pictures, the second with _outline after the code. The row is given
            // no name, so the card's name goes only into the item.
            tables.Add(
                new ProfileBackgroundMaster
                {
                    Id = index + 1,
                    Code = code,
                    AssetName = code,
                    OutlineAssetName = code + "_outline",
                }
            );
            AddItem(tables, code, card.Name, Kind.ProfileBackground, "プロフィールの台紙。" + card.About, index);
        }

        foreach (var (index, logo) in Wardrobe.Logos.Index())
        {
            var code = LogoOf(index + 1);
            tables.Add(
                new LogoMaster
                {
                    Code = code,
                    AssetName = code,
                    SortOrder = index,
                }
            );
            AddItem(tables, code, logo.Name, Kind.Logo, "プロフィールの飾り。" + logo.About, index);
        }

        AddStamps(tables);
    }

    static void AddStamps(Tables tables)
    {
        // For words, the text is both the name and what is displayed. The number for the code is
        // asked for here and again in Add, with no row added in between.
        foreach (var (words, _, _) in Wardrobe.Words)
            Add(words, StampMaster.Kind.Message, StampOf(tables.Next<StampMaster>()), words);
        // Faces holds numbers of heroes counted from 1, hence the - 1. The empty words make Add
        // display the hero's name.
        foreach (var hero in Wardrobe.Faces)
            Add(Heroes.All[hero - 1].Name, StampMaster.Kind.Seal, "stamp_" + Codes.Unit(hero), "");

        void Add(string name, StampMaster.Kind kind, string code, string words)
        {
            // Numbers up to FirstStamps become defaults. They belong to words only as long as
            // there are at least six of those, as faces come next.
            var number = tables.Next<StampMaster>();
            tables.Add(
                new StampMaster
                {
                    Id = number,
                    Code = code,
                    AssetName = code,
                    Name = name,
                    DisplayName = words.Length > 0 ? words : name,
                    Priority = number,
                    IsDefault = number <= FirstStamps ? "1" : "",
                    StampKind = kind,
                }
            );
            AddItem(tables, code, $"スタンプ「{name}」", Kind.Stamp, "チャットで使えるスタンプ。", number);
        }
    }

    /// <summary>
    /// Each kind has a band of 100 in the sort order: a kind numbered 20 with order 3 would get
    /// 30000 + 2000 + 3 = 32003. An order of 100 or more would run into the band of the next
    /// number.
    /// </summary>
    static void AddItem(Tables tables, string code, string name, Kind kind, string about, int order) =>
        tables.Add(
            new ItemMaster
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
            }
        );
}
