// Who speaks in the dialogues of the prologue, line by line.

export const ARC00_DIALOGUES = {
  arc00_dlg01: "fibbet korvald fibbet korvald fibbet korvald",
  arc00_dlg03: "fibbet korvald fibbet korvald",
  arc00_dlg04: "fibbet korvald",
  arc00_dlg05: "korvald fibbet korvald",
  arc00_dlg06: "daemon_medium korvald daemon_medium korvald daemon_medium fibbet korvald",
  arc00_dlg07: "fibbet korvald fibbet korvald",
  arc00_dlg08: "fibbet korvald fibbet korvald fibbet",
  arc00_dlg09: "korvald fibbet korvald",
  arc00_dlg10: "korvald fibbet korvald fibbet_affected korvald fibbet_affected",
  arc00_dlg11:
    "fibbet korvald fibbet fibbet god_light korvald god_light god_light korvald god_light fibbet god_light god_light god_light korvald god_light god_light",
} as const;
