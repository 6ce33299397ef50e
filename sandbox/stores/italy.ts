import { readStores } from "./Store";

/** The first two stores are a few steps apart. All phone numbers are invented. */
export const italy = readStores(
	"it",
	`
1001 | Milano Duomo | Corso Vittorio Emanuele II 24 | 20122 | Milano | MI | Lombardia | +39 02 0555 0101 | 45.4653 9.1949 | city | collects, requests
1002 | Milano Galleria | Galleria Vittorio Emanuele II 7 | 20121 | Milano | MI | Lombardia | +39 02 0555 0102 | 45.4655 9.1942 | city |
1003 | Milano Buenos Aires | Corso Buenos Aires 18 | 20124 | Milano | MI | Lombardia | +39 02 0555 0103 | 45.4775 9.2079 | city | collects, requests
1004 | Milano Vercelli | Corso Vercelli 9 | 20144 | Milano | MI | Lombardia | +39 02 0555 0104 | 45.4666 9.1606 | city | collects
1005 | Centro Arese | Via Giuseppe Eugenio Luraghi 11, primo piano | 20044 | Arese | MI | Lombardia | +39 02 0555 0105 | 45.5617 9.0465 | centre | collects
1006 | Como | Via Cinque Giornate 41 | 22100 | Como | CO | Lombardia | +39 (031) 0555-106 | 45.8103 9.0838 | town | collects
1007 | Bergamo | Via XX Settembre 58 | 24122 | Bergamo | BG | Lombardia | +39 035 0555 107 | 45.6953 9.6660 | city | collects, requests
1008 | Brescia | Corso Zanardelli 20 | 25121 | Brescia | BS | Lombardia | +39 030 0555 108 | 45.5383 10.2210 | city | collects
1009 | Torino Roma | Via Roma 215 | 10123 | Torino | TO | Piemonte | +39 011 0555 109 | 45.0672 7.6825 | city | collects, requests
1010 | Torino Garibaldi | Via Garibaldi 31 | 10122 | Torino | TO | Piemonte | +39 011 0555 110 | 45.0731 7.6800 | city | collects
1011 | Novara | Corso Cavour 8 | 28100 | Novara | NO | Piemonte | +39 0321 0555 11 | 45.4463 8.6215 | town |
1012 | Aosta | Via de Tillier 30 | 11100 | Aosta | AO | Valle d'Aosta |  | 45.7374 7.3187 | none |
1013 | Genova | Via XX Settembre 94 | 16121 | Genova | GE | Liguria | +39 010 0555 113 | 44.4066 8.9390 | city | collects, requests
1014 | Sanremo | Via Matteotti 102 | 18038 | Sanremo | IM | Liguria | +39 0184 0555 14 | 43.8170 7.7770 | town | collects
1015 | Venezia | Merceria San Salvador 5022 | 30124 | Venezia | VE | Veneto | +39 041 0555 115 | 45.4368 12.3363 | city |
1016 | Mestre | Piazza Ferretto 60 | 30174 | Venezia | VE | Veneto | +39 041 0555 116 | 45.4945 12.2430 | town | collects
1017 | Verona | Via Mazzini 47 | 37121 | Verona | VR | Veneto | +39 045 0555 117 | 45.4406 10.9960 | city | collects, requests
1018 | Padova | Via Roma 22 | 35122 | Padova | PD | Veneto | +39 049 0555 118 | 45.4050 11.8765 | city | collects
1019 | Vicenza | Corso Andrea Palladio 120 | 36100 | Vicenza | VI | Veneto | +39 0444 0555 19 | 45.5477 11.5460 | town | collects
1020 | Trento | Via Oss Mazzurana 40 | 38122 | Trento | TN | Trentino-Alto Adige | +39 0461 0555 20 | 46.0690 11.1215 | town | collects
1021 | Bolzano | Via dei Portici 44 | 39100 | Bolzano | BZ | Trentino-Alto Adige | +39 0471 0555 21 | 46.4993 11.3555 | town |
1022 | Trieste | Corso Italia 10 | 34121 | Trieste | TS | Friuli-Venezia Giulia | +39 040 0555 122 | 45.6500 13.7720 | city | collects
1023 | Udine | Via Mercatovecchio 12 | 33100 | Udine | UD | Friuli-Venezia Giulia | +39 0432 0555 23 | 46.0645 13.2355 | town | collects
1024 | Bologna Indipendenza | Via dell'Indipendenza 26 | 40121 | Bologna | BO | Emilia-Romagna | +39 051 0555 124 | 44.4968 11.3430 | city | collects, requests
1025 | Bologna Farini | Via Luigi Carlo Farini 9 | 40124 | Bologna | BO | Emilia-Romagna | +39 051 0555 125 | 44.4920 11.3440 | city | collects
1026 | Modena | Via Emilia Centro 112 | 41121 | Modena | MO | Emilia-Romagna | +39 059 0555 126 | 44.6470 10.9250 | town | collects
1027 | Parma | Strada Cavour 21 | 43121 | Parma | PR | Emilia-Romagna | +39 0521 0555 27 | 44.8030 10.3270 | town | collects, requests
1028 | Forlì | Corso della Repubblica 60 | 47121 | Forlì | FC | Emilia-Romagna | +39 0543 0555 28 | 44.2215 12.0430 | town |
1029 | Rimini | Corso d'Augusto 95 | 47921 | Rimini | RN | Emilia-Romagna | +39 0541 0555 29 | 44.0595 12.5670 | town | collects
1030 | Firenze | Via dei Calzaiuoli 51 | 50122 | Firenze | FI | Toscana | +39 055 0555 130 | 43.7710 11.2555 | city | collects, requests
1031 | Pisa | Corso Italia 75 | 56125 | Pisa | PI | Toscana | +39 050 0555 131 | 43.7140 10.4010 | town | collects
1032 | Lucca | Via Fillungo 110 | 55100 | Lucca | LU | Toscana | +39 0583 0555 32 | 43.8450 10.5055 | town |
1033 | Perugia | Corso Vannucci 40 | 06121 | Perugia | PG | Umbria | +39 075 0555 133 | 43.1105 12.3890 | town | collects
1034 | Ancona | Corso Garibaldi 70 | 60121 | Ancona | AN | Marche | +39 071 0555 134 | 43.6185 13.5140 | town | collects
1035 | Roma Corso | Via del Corso 140 | 00186 | Roma | RM | Lazio | +39 06 0555 0135 | 41.9020 12.4800 | city | collects, requests
1036 | Roma Cola di Rienzo | Via Cola di Rienzo 200 | 00192 | Roma | RM | Lazio | +39 06 0555 0136 | 41.9070 12.4640 | city | collects, requests
1037 | Roma Fiumicino | Aeroporto Leonardo da Vinci, Terminal 1 | 00054 | Fiumicino | RM | Lazio | +39 06 0555 0137 | 41.7945 12.2530 | airport |
1038 | Pescara | Corso Umberto I 30 | 65122 | Pescara | PE | Abruzzo | +39 085 0555 138 | 42.4685 14.2120 | town | collects
1039 | Napoli Chiaia | Via Chiaia 150 | 80121 | Napoli | NA | Campania | +39 081 0555 139 | 40.8360 14.2440 | city | collects, requests
1040 | Napoli Vomero | Via Alessandro Scarlatti 80 | 80127 | Napoli | NA | Campania | +39 081 0555 140 | 40.8435 14.2300 | city | collects
1041 | Salerno | Corso Vittorio Emanuele 65 | 84123 | Salerno | SA | Campania | +39 089 0555 141 | 40.6775 14.7650 | town | collects
1042 | Bari | Via Sparano da Bari 90 | 70121 | Bari | BA | Puglia | +39 080 0555 142 | 41.1240 16.8690 | city | collects, requests
1043 | Lecce | Via Salvatore Trinchese 20 | 73100 | Lecce | LE | Puglia | +39 0832 0555 43 | 40.3530 18.1740 | town |
1044 | Reggio Calabria | Corso Garibaldi 300 | 89125 | Reggio Calabria | RC | Calabria | +39 0965 0555 44 | 38.1090 15.6430 | town | collects
1045 | Palermo | Via Ruggero Settimo 40 | 90139 | Palermo | PA | Sicilia | +39 091 0555 145 | 38.1215 13.3570 | city | collects
1046 | Catania | Via Etnea 120 | 95131 | Catania | CT | Sicilia | +39 095 0555 146 | 37.5080 15.0870 | town | collects
1047 | Cagliari | Largo Carlo Felice 30 | 09124 | Cagliari | CA | Sardegna | +39 070 0555 147 | 39.2150 9.1120 | town | collects
`,
);
