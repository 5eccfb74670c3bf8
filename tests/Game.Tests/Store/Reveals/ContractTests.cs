using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class ContractTests : RevealRun
{
    private const float Signing = 3.6f;

    private static readonly Vector2 Anywhere = new(960, 200);

    private BFD_Contract Reveal => Game.BFDmanager!.BFD_Contract!;

    private void Open(bool canGetRiroCard = true) => Reveal.OpenBFD(Lulu, End, isRiroCard: false, -1, buttonSkip: true, canGetRiroCard);

    [Fact]
    public void A_new_idol_signs_and_shows_what_it_is_like()
    {
        Lulu.level = 20;
        Open();
        Reveal.OnTap();
        Host.Run(Signing);
        Assert.Equal(GiftReveal.States.Idle, Reveal.currentState);
        var texts = TextsIn(Reveal.container);
        foreach (var text in new[] { "@Idol_Lulu", "SS", "160cm", "@Type_Sweet", "<size=22>Highest level!</size>" }) Assert.Contains(text, texts);
        Assert.Equal(2, texts.Count(static text => text == "LV. 20"));

        Host.Click(ButtonWith(Reveal.container, "@Room_Hooray"));
        Host.Run(0.6f);
        Assert.Equal((1, 0f, false), (Ended, Reveal.Get<CanvasGroup>()!.Alpha, Reveal.container.Active));
        Host.AssertNoErrors();
    }

    [Theory]
    [InlineData(1, 1, "6"), InlineData(19, 1, "6/2"), InlineData(20, 1, "6/3"), InlineData(20, 2, "6")]
    public void Copies_are_counted_against_what_still_asks_for_them(int level, int evolution, string copies)
    {
        (Lulu.level, Lulu.evolutionLevel, Lulu.duplicates) = (level, evolution, 6);
        Open();
        Assert.Equal(copies, Reveal.textRiroCards.Text);
    }

    [Fact]
    public void A_tap_cuts_the_signing_short_and_the_next_one_goes_on()
    {
        Open();
        Host.Run(0.5f);
        Host.Click(Anywhere);
        Assert.Equal(GiftReveal.States.Idle, Reveal.currentState);
        Host.Run(0.4f);
        Assert.Equal(1, Reveal.Object.Find("Show/Buttons")!.Get<CanvasGroup>()!.Alpha);
        Host.Click(Anywhere);
        Host.Run(0.6f);
        Assert.Equal(1, Ended);
    }

    [Fact]
    public void Known_idols_come_as_a_photo_card()
    {
        var card = Game.BFDmanager!.BFD_RiroCard!;
        Assert.NotSame(Reveal, card);
        card.OpenBFD(Lulu, End, isRiroCard: true, 1, buttonSkip: true, canGetRiroCard: true);
        Assert.Equal((Entry("Lulu").photoCards[1], false), (card.previewRiro.Picture, card.person.Active));
    }

    [Theory]
    [InlineData(false, "One more copy!"), InlineData(true, "You have this card")]
    public void A_photo_card_tells_when_the_player_had_it_before(bool isKnown, string caption)
    {
        Lulu.duplicates = 1;
        if (isKnown) Lulu.photocardsUnlocked = [0, 1, 2];
        Game.BFDmanager!.Introduce(Lulu, End);
        Assert.Equal(caption, Game.BFDmanager.BFD_RiroCard!.photoName.Shown);
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void A_video_brings_a_second_copy_and_a_card(bool watches, int copies)
    {
        // The catalogue knows who belongs to the player.
        Entry("Lulu").SetAmount(1);
        Videos.Exist = true;
        Open();
        Reveal.Skip();
        Host.Click(Anywhere);
        Host.Run(0.5f);
        var offer = Scenes.Find<Popup_DoubleRiro>()!;
        Host.Click(watches ? offer.AdButton.Object : offer.ExitButton.Object);
        Host.Run(0.9f);
        Assert.Equal((copies, copies, watches ? 0 : 1), (Lulu.duplicates, Lulu.photocardsUnlocked.Count, Ended));
        Host.Run(5.9f);
        Assert.Equal((1, false), (Ended, Zevra.PopUp!.IsAnyPopupOpen()));
    }

    [Theory]
    [InlineData(20, 2, 0, 3, null), InlineData(20, 2, 0, 2, "@Double_Card"), InlineData(20, 1, 2, 3, "@Double_Text"), InlineData(20, 1, 3, 3, null), InlineData(18, 2, 3, 3, "@Double_Text"), InlineData(18, 2, 4, 3, null)]
    public void One_more_copy_is_offered_while_it_is_of_use_and_for_what(int level, int evolution, int copies, int cards, string? gain)
    {
        Videos.Exist = true;
        (Lulu.level, Lulu.evolutionLevel, Lulu.duplicates, Lulu.photocardsUnlocked) = (level, evolution, copies, [.. Enumerable.Range(0, cards)]);
        Open();
        Reveal.Skip();
        Reveal.OnTap();
        Host.Run(0.6f);
        Assert.Equal((gain, gain is null ? 1 : 0), (Scenes.Find<Popup_DoubleRiro>()?.gain.Text, Ended));
    }

    [Fact]
    public void The_back_key_declines_the_offer()
    {
        Videos.Exist = true;
        Open();
        Host.Press(Key.Escape);
        Host.Step();
        Reveal.OnTap();
        Host.Run(0.5f);
        Host.Press(Key.Escape);
        Host.Run(1);
        Assert.Equal((1, false), (Ended, Zevra.PopUp!.IsAnyPopupOpen()));
    }

    [Fact]
    public void In_the_lesson_it_waits_for_its_one_button_and_the_lesson_goes_on()
    {
        TutorialManager.Reset(TutorialKeys.Gacha);
        Game.ztTutorialController!.tutorialBlocks[TutorialKeys.Gacha] = new TutorialGachaBlock2();
        Open();
        Assert.False(Reveal.ButtonSkip.Active);
        Host.Run(Signing + 1.5f);
        Assert.False(Reveal.buttons.Active);
        Host.Run(60, frame: 0.05f);
        Assert.Equal((true, true, false), (Reveal.container.Active, Reveal.buttons.Active, Reveal.dressButton.Active));
        Host.Click(ButtonWith(Reveal.container, "@Room_Hooray"));
        Host.Run(0.6f);
        Assert.Equal((false, 0), (Reveal.container.Active, Ended));
    }

    [Fact]
    public void Without_a_wish_of_the_caller_the_store_opens()
    {
        Reveal.OpenBFD(Lulu, null, isRiroCard: false, -1, buttonSkip: true, canGetRiroCard: false);
        Reveal.Skip();
        Reveal.OnTap();
        Host.Run(0.6f);
        Assert.NotNull(Scenes.Find<StorePopup>());
    }
}
