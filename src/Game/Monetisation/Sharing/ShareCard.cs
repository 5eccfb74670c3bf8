using Encore.Engine;

namespace Encore.Game;

/// <summary>What a desktop has in place of a share sheet: the picture to be saved, and its message to be copied.</summary>
internal sealed class ShareCard(string message, Pixels pixels, Action<ShareResult> closed) : Component
{
    public const string Folder = "Shared";

    private const int Order = 4000;

    private readonly Picture picture = Pictures.FromPixels(pixels, "shared");
    private ShareResult result;
    private Button? save;

    /// <summary>The message, then what has become of it: a note at the window's foot would lie over the buttons.</summary>
    private Label? words;

    public static void Open(string message, Pixels pixels, Action<ShareResult> closed)
    {
        var share = new ShareCard(message.Trim(), pixels, closed);
        // In a tall window the picture has this width, and as much height as it needs.
        const float Width = 848, Around = 410;
        var card = Kit.Card("@Share_Title", 1000, 850,
            Kit.Inset(Kit.Image(share.picture, 0, 0).At(Place.Fill(20, 20, 20, 20))).At(Place.Fill(56, 88, 56, 282)),
            Kit.Text(TextTags.Escape(message.Trim()), TextStyles.Body.Centered()).At(Place.BottomStrip(192, 80, 60, 60)).Part<Label>(out share.words),
            Kit.Cream("@Share_Copy", share.Copy, "copy").Named("Copy").At(Place.BottomLeft(56, 68, 424, 116)),
            Kit.Mint("@Share_Save", share.Save, "folder").Named("Save").At(Place.BottomRight(56, 68, 424, 116)).Part<Button>(out share.save),
            Kit.Close(share.Close)).Tall(Around + Math.Min(Width, Width * pixels.Height / pixels.Width));
        Scenes.Current.Add(FrontScreen.Declare("ShareCard", Order, share.Close, card).With(share));
    }

    protected override void OnDestroy() => Pictures.Release(picture);

    private void Copy()
    {
        (Device.Clipboard, result) = (message, ShareResult.Shared);
        Tell("@Share_Copied");
    }

    private void Save()
    {
        var storage = Storage.User;
        save!.Interactable = false;
        Work.Run(null, () =>
        {
            var file = $"{Folder}/Image.png";
            for (var number = 2; storage.Exists(file); number++) file = $"{Folder}/Image {Numbers.Plain(number)}.png";
            storage.Write(file, pixels.ToPng());
            return storage.PathOf(file);
        }, work =>
        {
            if (work.Error is { } error)
            {
                Log.Warning("A shared picture cannot be saved: " + error.Message);
                Toast.Show("warning", "@Share_NotSaved", Toast.Long);
                save.OrNone()?.Interactable = true;
                return;
            }
            result = ShareResult.Shared;
            Tell(Localization.GetFormat("Share_Saved", TextTags.Escape(work.Result)));
        });
    }

    private void Tell(string text)
    {
        if (words.OrNone() is not { } label) return;
        label.Text = text;
        label.Object.PunchScale(0.06f, 0.4f).InRealTime();
    }

    private void Close()
    {
        Object.Remove();
        closed(result);
    }
}
